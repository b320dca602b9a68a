import { View } from 'react-native';
import { goodsTotals } from '../../business/order/order';
import {
  BuyButton,
  badgesOf,
  Card,
  dayOf,
  Facts,
  Hint,
  joined,
  Lines,
  money,
  NavigationService,
  ProductRow,
  palette,
  ShownError,
  StepperNew,
  AtomicStyles as s,
  spanOf,
  Text,
  Totals,
  useReload,
  volume,
} from '../../ComponentLibrary';
import type { ProductPackage } from './packages';

/** Totals of the given number of sets. */
const totalsIn = ({ productList = [] }: ProductPackage, sets: number) =>
  goodsTotals(
    productList.map(({ billPriceShow: price, loadVolume, qty }) => ({
      price,
      loadVolume,
      quantity: qty * sets,
    })),
  );

function order(offer: ProductPackage, onOrdered: () => void) {
  const { id, buyQty = 0, productList = [] } = offer;
  if (!buyQty) throw new ShownError('请选择商品');
  NavigationService.navigate('ArbitrageOrder', {
    id,
    buyQty,
    productList: productList.map(({ id, qty }) => ({ id, qty })),
    onOrdered,
  });
}

interface Props {
  offer: ProductPackage;
  change: (changes: Partial<ProductPackage>) => void;
}

/** A package with its products. Sets can be ordered while the offer runs. */
export function PackageCard({ offer, change }: Props) {
  const { packageCode, packageName, fwOrgName, startDate, endDate, total = 0 } = offer;
  const { productNum, productQty = 0, productList = [], statusName, buyQty = 0 } = offer;
  const reload = useReload();
  return (
    <Card
      title={joined('-', packageCode, packageName)}
      right={`已销售${total}套`}
      rightColour={palette.muted}
    >
      <Facts
        small
        rows={[
          ['供应商：', fwOrgName],
          ['有效日期：', spanOf(dayOf(startDate), dayOf(endDate), '至')],
        ]}
      />
      <Lines of={productList}>
        {line => (
          <ProductRow
            key={line.id}
            picture={{ productId: line.productId }}
            name={line.productName}
            badges={badgesOf(line.productLabel, ['免运费', '翎澈'])}
            specs={[
              line.brandName,
              line.color,
              volume(line.loadVolume),
              line.batch && `批次${line.batch}`,
            ]}
            price={line.billPriceShow}
            listPrice={line.price}
            quantity={line.qty}
            notes={[`直扣:￥${money(line.deductShow)}`]}
          />
        )}
      </Lines>
      <Text style={[s.mt(4), s.fSize(12), s.lh(18), s.color(palette.muted)]}>
        组合内包含 {productNum} 款型号 {productQty} 件商品{'  '}组合单价:￥
        {money(totalsIn(offer, 1).amount)}
      </Text>
      {statusName === 'begin' && (
        <>
          <View style={[s.udr, s.uac, s.ujb, s.mt(8)]}>
            <Text style={[s.fSize(14), s.color(palette.ink)]}>购买套数</Text>
            <StepperNew
              value={buyQty}
              min={0}
              max={999}
              onChange={sets => change({ buyQty: sets })}
              style={s.w(104)}
            />
          </View>
          <View style={[s.udr, s.uac, s.mt(8), { gap: 8 }]}>
            <Totals {...totalsIn(offer, buyQty)} hint={<Hint style={s.ml(4)} />} />
            <BuyButton label="立即下单" onPress={() => order(offer, reload)} />
          </View>
        </>
      )}
    </Card>
  );
}
