import { View } from 'react-native';
import { MainApiClient as api, type Option, options, pages } from '../../api';
import type { OfferedSample } from '../../api/records/zones';
import { SearchBar } from '../../business/catalogue/SearchBar';
import { goodsTotals } from '../../business/order/order';
import {
  badgesOf,
  Card,
  choice,
  confirm,
  DetailScreen,
  ListScreen,
  NavigationService,
  ProductRow,
  StepperNew,
  AtomicStyles as s,
  type Terms,
  text,
} from '../../ComponentLibrary';
import { byKey, isOne } from '../../core/CommonUtils';
import type { PageOf } from '../../core/frames/usePages';
import { checkSameSupplier } from './checkSameSupplier';
import { PickBar } from './PickBar';
import { useSelection } from './useSelection';

/** An offered sample, and the store that would show it. */
interface Sample extends OfferedSample {
  shopKdvCode: string;
}

const groups = choice(
  '物料组',
  'materialGroupId',
  ({ shopInfoId }) =>
    options(
      api.prototype_findMaterialGroupListnd_GET,
      { shopInfoId: `${shopInfoId}` },
      { key: 'id' },
    ),
  { dependsOn: 'shopInfoId' },
);
const drawer = [
  choice('供应商', 'orgId', () => options(api.comm_queryOrgnd_GET, {}, { from: 'orgList' })),
  text('商品型号', 'productModel', { placeholder: '请输入商品型号' }),
];

async function load(stores: Option[], terms: Terms, pageNo: number): Promise<PageOf<Sample>> {
  const store = byKey(stores, terms.shopInfoId);
  if (!store) return { list: [], totalPage: 0 };
  const page = await pages(api.prototype_findPurchaseProductPagend_POST, {
    materialGroupId: '',
    productModel: '',
    orgId: '',
    ...terms,
    shopInfoId: store.key,
    pageNo,
    pageSize: 10,
  });
  const shopKdvCode = `${store.desc}`;
  return { ...page, list: page.list.map(sample => ({ ...sample, shopKdvCode })) };
}

interface Props {
  /** The dealer's stores that may buy display samples. */
  stores: Option[];
}

function Samples({ stores }: Props) {
  const picks = useSelection<Sample>(({ productInfoId }) => productInfoId);
  const samples = picks.picked.map(({ row }) => row);
  const { amount, quantity, volume } = goodsTotals(
    samples.map(({ price, productVolume }) => ({
      price: Number(price),
      quantity: 1,
      loadVolume: Number(productVolume),
    })),
  );

  async function order() {
    await checkSameSupplier(samples, ({ materialGroupId, orgId }) => `${materialGroupId}-${orgId}`);
    if (!(await confirm({ content: '确定要提交订单吗？', cancel: '继续添加样机' }))) return;
    NavigationService.navigate('ConfirmOrder', {
      currentGoods: samples.map(sample => ({ ...sample, buyNum: 1 })),
      shopKdvCode: samples[0]?.shopKdvCode ?? '',
    });
  }
  return (
    <ListScreen<Sample>
      bar={[
        choice('门店', 'shopInfoId', stores, {
          required: true,
          refusal: picks.only && '查看已选状态不能切换门店！',
        }),
        { ...groups, refusal: picks.only && '查看已选状态不能切换物料组！' },
      ]}
      drawer={drawer}
      load={(terms, pageNo) => load(stores, terms, pageNo)}
      onlyRows={picks.only}
      // The selected samples belong to the previous store and group.
      onFresh={picks.clear}
      keyOf={({ productInfoId }) => productInfoId}
      row={sample => (
        <Card title={sample.agentAndSupplier}>
          <ProductRow
            picture={{ productId: sample.productInfoId }}
            name={sample.productModel}
            badges={badgesOf(sample.productLabel, ['翎澈'])}
            specs={[sample.sellingPoint]}
            {...(isOne(sample.priceFlag)
              ? { right: '暂无价格' }
              : {
                  price: sample.price,
                  listPrice: sample.strikethroughPrice,
                  notes: [`样机专享  失效时间：${sample.priceExpiredTime ?? ''}`],
                  right: (
                    <StepperNew
                      value={picks.quantityOf(sample)}
                      min={0}
                      max={1}
                      disabled={!!picks.only}
                      onChange={newQuantity => picks.set(sample, newQuantity)}
                      style={s.w(96)}
                    />
                  ),
                })}
          />
        </Card>
      )}
      reloadOn="focus"
      empty="暂无数据"
      emptyText="暂无内容哦~"
      footer={() => (
        <PickBar
          picks={picks}
          amount={amount}
          quantity={quantity}
          totalVolume={volume}
          label="立即下单"
          onPress={order}
        />
      )}
    />
  );
}

/** Display samples for the dealer's stores: one of each model, at a special price. */
export default function PrototypeZone() {
  return (
    <DetailScreen<Option[]>
      title="样机专享"
      load={() => options(api.prototype_findPrototypeShopListnd_GET)}
      noScroll
    >
      {stores => (
        <>
          <View style={[s.udr, s.plr(12), s.ptb(8)]}>
            <SearchBar keyword="请输入产品型号" />
          </View>
          <Samples stores={stores} />
        </>
      )}
    </DetailScreen>
  );
}
