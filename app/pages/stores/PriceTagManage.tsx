import { MainApiClient as api, ask, pages } from '../../api';
import type { LabelledProduct } from '../../api/records/priceTags';
import {
  type Action,
  Actions,
  Badge,
  BottomBar,
  Button,
  Card,
  choice,
  IconSvg,
  ListScreen,
  NavigationService,
  Pill,
  palette,
  AtomicStyles as s,
} from '../../ComponentLibrary';
import { isOne } from '../../core/CommonUtils';
import { useAnswer } from '../../core/frames/useAnswer';
import { askPrice, LabelledRow } from './tags/askPrice';
import { categoryCriteria, saveTags, tagListChange } from './tags/tags';

const sortOrders = [
  ['综合排序', 'comprehensive', ''],
  ['价格升序', 'retailPrice', 'asc'],
  ['价格降序', 'retailPrice', 'desc'],
  ['库存升序', 'stockNum', 'asc'],
  ['库存降序', 'stockNum', 'desc'],
].map(([name = '', sortField, sortType]) => ({ key: name, name, sortField, sortType }));

const sort = choice('排序', 'sort', sortOrders, {
  required: true,
  toTerms: ([order]: typeof sortOrders) => ({
    sortField: order?.sortField,
    sortType: order?.sortType,
  }),
});

/** The number of products whose tags are still to be created, and the number of created tags. */
async function loadCounts() {
  const [waitingCount, createdCount] = await Promise.all([
    ask(api.productPriceTag_countAddTagnd_GET),
    ask(api.priceTag_countnd_GET),
  ]);
  return { waitingCount: Number(waitingCount), createdCount: Number(createdCount) };
}

const HistoryButton = ({ count }: { count?: number }) => (
  <Button
    accessibilityLabel="历史价签"
    onPress={() => NavigationService.navigate('PriceTagHistory')}
    style={[s.w(48), s.uac, s.ujc]}
  >
    <IconSvg type="time" width={20} height={20} newfill={palette.ink} />
    <Badge count={count} style={[s.upa, s.top(4), s.right(4)]} />
  </Button>
);

interface RowProps {
  tag: LabelledProduct;
  change: (changes: Partial<LabelledProduct>) => void;
  /** Called after a product was added or removed, even if the request may have failed. */
  onListed: () => unknown;
}

function Row({ tag, change, onListed }: RowProps) {
  const isListed = isOne(tag.tagStatus);
  const actions: Action<LabelledProduct>[] = [
    {
      label: '设置价格',
      run: async () => {
        const price = await askPrice(tag);
        if (price) change({ modifyPrice: price });
      },
    },
    {
      label: isListed ? '已添加' : '添加价签',
      main: !isListed,
      inPlace: true,
      send: async () => {
        const newStatus = isListed ? '0' : '1';
        await saveTags([tagListChange(tag, newStatus)]).finally(onListed);
        change({ tagStatus: newStatus });
      },
    },
  ];
  return (
    <Card>
      <LabelledRow tag={tag} />
      <Actions of={actions} row={tag} />
    </Card>
  );
}

/** Chooses the products that get a price tag, and the price on it. */
export default function PriceTagManage() {
  const { value, reload } = useAnswer('tags', loadCounts, { reloadOnShow: true });
  const { waitingCount, createdCount } = value ?? {};
  return (
    <ListScreen<LabelledProduct>
      title="价签管理"
      right={<HistoryButton count={createdCount} />}
      search={{ term: 'searchModel', placeholder: '请输入产品型号' }}
      bar={[...categoryCriteria, sort]}
      load={(terms, pageNo) =>
        pages(api.productPriceTag_queryProductTagListnd_GET, { ...terms, pageNo, pageSize: 10 })
      }
      row={(tag, _, change) => <Row tag={tag} change={change} onListed={reload} />}
      footer={() => (
        <BottomBar>
          <Pill
            label={`生成价签${waitingCount ? `(${waitingCount})` : ''}`}
            disabled={waitingCount === 0}
            onPress={() => NavigationService.navigate('PriceTagCreate')}
            style={s.uf1}
          />
        </BottomBar>
      )}
      reloadOn="focus"
      empty="暂无数据"
    />
  );
}
