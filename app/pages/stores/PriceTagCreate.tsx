import { View } from 'react-native';
import { MainApiClient as api, ask, type Option, options, pages } from '../../api';
import type { WaitingTag } from '../../api/records/priceTags';
import {
  Button,
  Card,
  choice,
  DetailScreen,
  ListScreen,
  NavigationService,
  ProductRow,
  palette,
  perform,
  StepBar,
  SwipeRow,
  AtomicStyles as s,
  type Terms,
  Text,
  useReload,
} from '../../ComponentLibrary';
import type { PageOf } from '../../core/frames/usePages';
import { whileBusy } from '../../core/kit/whileBusy';
import { askSize, tagRequest } from './tags/askSize';
import { sizeLine } from './tags/size';
import { categoryCriteria, saveTags, tagListChange } from './tags/tags';

const steps = [
  { title: '添加商品', done: true },
  { title: '选择模板', done: true },
  { title: '完成', done: false },
];

/** 0: the store has no template for this product. */
const lacksTemplate = ({ displayed }: WaitingTag) => Number(displayed ?? 1) === 0;

const removeTags = (tags: WaitingTag[]) => saveTags(tags.map(tag => tagListChange(tag, '0')));

async function createTags(tags: WaitingTag[]) {
  const priceTagVos = tags.map(tag => ({
    ...tagRequest(tag),
    templateFormat: tag.templateFormat || undefined,
  }));
  await whileBusy(
    ask(api.productPriceTag_batchSavend_POST, { priceTagVos }),
    '价签生成中…\n生成的价签将展示在【历史价签】中，请及时查看',
  );
  NavigationService.navigate('PriceTagHistory');
}

interface RowProps {
  tag: WaitingTag;
  change: (changes: Partial<WaitingTag>) => void;
}

function Row({ tag, change }: RowProps) {
  const reload = useReload();
  const remove = () => perform({ label: '删除', send: removeTags }, [tag], reload);
  async function askNewSize() {
    const newSize = await askSize(tag);
    if (newSize) change(newSize);
  }
  const chooseSize = () => perform({ label: '选择模板', run: askNewSize }, [tag], reload);
  return (
    <SwipeRow actions={[{ label: '删除', colour: '#F53F3F', run: remove }]}>
      <Card style={lacksTemplate(tag) && s.opacity(0.6)}>
        <ProductRow
          picture={{ productId: tag.productId }}
          name={tag.b2bName}
          priceName="建议零售价:"
          price={tag.showPrice ?? 0}
        />
        <View style={[s.udr, s.uac, s.pl(10), s.minh(40), s.radiusA(6), s.bgColor(palette.panel)]}>
          <Text style={[s.uf1, s.fSize(12), s.lh(17), s.color(palette.body)]}>
            模板规格 {sizeLine(tag)}
          </Text>
          {lacksTemplate(tag) ? (
            <Text style={[s.plr(10), s.fSize(13), s.color(palette.muted)]}>暂无模板</Text>
          ) : (
            <Button onPress={chooseSize} style={[s.h(40), s.plr(10), s.ujc]}>
              <Text style={[s.fSize(13), s.color(palette.accent)]}>选择模板</Text>
            </Button>
          )}
        </View>
      </Card>
    </SwipeRow>
  );
}

async function load({ custShopId, ...terms }: Terms, pageNo: number) {
  const page: PageOf<Omit<WaitingTag, 'custShopId'>> = await pages(
    api.productPriceTag_listOptionalnd_GET,
    { ...terms, custShopId: custShopId ? `${custShopId}` : undefined, pageNo, pageSize: 10 },
  );
  return { ...page, list: page.list.map(tag => ({ ...tag, custShopId: `${custShopId}` })) };
}

const Tags = ({ stores }: { stores: Option[] }) => (
  <ListScreen<WaitingTag>
    search={{ term: 'searchModel', placeholder: '请输入型号' }}
    bar={[choice('门店', 'custShopId', stores, { required: true }), ...categoryCriteria]}
    load={load}
    row={(tag, _, change) => <Row tag={tag} change={change} />}
    batch={{
      clearsOnLoad: true,
      refuse: tag => (lacksTemplate(tag) ? '暂无模板' : undefined),
      actions: [
        { label: '删除', send: removeTags },
        // Opens the history. The list is loaded again when the user comes back from there.
        { label: '生成价签', send: createTags, inPlace: true },
      ],
    }}
    reloadOn="focus"
    empty="暂无数据"
  />
);

/** Chooses templates for a store's price tags, and creates the tags. */
export default function PriceTagCreate() {
  return (
    <DetailScreen
      title="生成价签"
      noScroll
      load={() => options(api.comm_querySalesShopInfoListnd_GET)}
    >
      {stores => (
        <>
          <View style={s.bgColor('#fff')}>
            <StepBar steps={steps} />
          </View>
          <Tags stores={stores} />
        </>
      )}
    </DetailScreen>
  );
}
