import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import {
  badgesOf,
  Card,
  Facts,
  money,
  Page,
  ProductRow,
  palette,
  roundToCents,
  StepperNew,
  SwipeRow,
  AtomicStyles as s,
  toNumber,
  useLeave,
  useParams,
  volume,
} from '../../ComponentLibrary';
import { useOnChange } from '../../core/frames/useOnChange';
import { PickBar } from './PickBar';
import { useSelection } from './useSelection';
import { agreedQuantities, type ChosenZoneGoods, type Zone, zoneTotals } from './zoneGoods';

export interface Params {
  type: Zone;
  /** The goods as JSON. */
  shopSelected: string;
  /** Number of packages. */
  totalCount?: number;
  rebatePrice?: number;
  loadVolumeList: { loadVolume?: number }[];
  /** Called after every change, so that nothing has to be returned when the page closes. */
  handleShopSelected: (
    goods: string,
    price: number,
    count: number,
    rebate: string,
    volume: number,
  ) => void;
}

const oneDecimal = (value: unknown) => toNumber(value).toFixed(1);

/** Texts about the price and the discount for one piece. */
const notesOf: Record<Zone, (item: ChosenZoneGoods) => string[]> = {
  gongcheng: ({ singlePrice = 0, standardPrice = 0, diffentPrice = 0 }) => [
    `工程单价￥${singlePrice}(提货价￥${standardPrice}，直扣￥${money(standardPrice - singlePrice)})`,
    `竣工后补差金额￥${diffentPrice}`,
  ],
  tehui({ billPrice = 0, singlePrice = billPrice, standardPrice = 0, batch = '' }) {
    const discount = toNumber(standardPrice) && toNumber(standardPrice) - toNumber(singlePrice);
    return [
      `开票单价￥${billPrice}(提货价￥${oneDecimal(standardPrice)}，直扣￥${oneDecimal(discount)})`,
      `批次${batch}`,
    ];
  },
  taogou: ({ billPriceShow, price, deductShow }) => [
    `套购单价￥${money(billPriceShow)}（提货价 ￥${price}，直扣￥${roundToCents(toNumber(deductShow))}）`,
  ],
};

/** The goods of an order from one of the zones, with their quantities. */
export default function OrderGoodsList() {
  const { type = 'tehui', shopSelected = '[]', totalCount, ...otherParams } = useParams<Params>();
  const { loadVolumeList = [], handleShopSelected } = otherParams;
  const [goods] = useState<ChosenZoneGoods[]>(() => JSON.parse(shopSelected));
  const [sets, setSets] = useState(Number(totalCount) || 0);
  const picks = useSelection<ChosenZoneGoods>(
    undefined,
    goods.map(row => ({ row, quantity: Number(row.counts) || 0 })),
  );
  const leave = useLeave();
  const isPackage = type === 'taogou';
  const chosenGoods = isPackage
    ? goods
    : goods.map(item => ({ ...item, counts: picks.quantityOf(item) }));
  const {
    price,
    count,
    rebate,
    volume: totalVolume,
  } = zoneTotals(type, chosenGoods, { ...otherParams, sets });
  const goodsJson = JSON.stringify(chosenGoods);
  useOnChange([goodsJson, sets], () => {
    handleShopSelected?.(goodsJson, price, count, rebate, totalVolume);
  });

  function renderItem(item: ChosenZoneGoods, index: number) {
    const { agreed, ordered, left } = agreedQuantities(item);
    const row = (
      <Card
        title={item.matklName}
        right={!isPackage && picks.quantityOf(item) > 0 && '已选择'}
        rightColour={palette.accent}
      >
        <ProductRow
          picture={{ productId: item.productId, model: item.zzprdmodel }}
          name={item.productModel ?? item.zzprdmodel ?? item.productName ?? ''}
          badges={badgesOf(item.productLabel, ['免运费'])}
          specs={[
            isPackage && volume((loadVolumeList[index]?.loadVolume ?? 0) * (item.qty ?? 0)),
            !isPackage && `协议数量（${agreed}）已下单（${ordered}）`,
          ]}
          price={item.billPriceShow ?? item.billPrice ?? item.singlePrice}
          notes={notesOf[type](item)}
          right={
            isPackage ? (
              `x ${item.qty}`
            ) : (
              <StepperNew
                value={picks.quantityOf(item)}
                min={0}
                max={left}
                onChange={quantity => picks.set(item, quantity)}
                style={s.w(96)}
              />
            )
          }
        />
      </Card>
    );
    if (type !== 'tehui') return <View key={item.id}>{row}</View>;
    const removeAction = { label: '取消选择', colour: '#F53F3F', run: () => picks.set(item, 0) };
    return (
      <SwipeRow key={item.id} actions={[removeAction]}>
        {row}
      </SwipeRow>
    );
  }
  return (
    <Page title="已选商品">
      <ScrollView style={s.uf1} contentContainerStyle={s.pb(16)}>
        {(picks.only ?? goods).map(renderItem)}
        {isPackage && (
          <Card>
            <Facts
              rows={[
                ['体积', volume(totalVolume)],
                [
                  '套数',
                  <StepperNew
                    key="sets"
                    value={sets}
                    min={0}
                    max={999}
                    onChange={setSets}
                    style={[s.w(104), { marginLeft: 'auto' }]}
                  />,
                ],
              ]}
            />
          </Card>
        )}
      </ScrollView>
      <PickBar
        picks={isPackage ? undefined : picks}
        amount={price}
        dimmed={!count}
        label="去结算"
        onPress={leave}
      />
    </Page>
  );
}
