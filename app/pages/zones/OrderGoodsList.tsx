import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import {
  badgesOf,
  Card,
  cents,
  Facts,
  money,
  number,
  Page,
  ProductRow,
  palette,
  StepperNew,
  SwipeRow,
  AtomicStyles as s,
  useLeave,
  useParams,
  volume,
} from '../../ComponentLibrary';
import { useOnChange } from '../../core/frames/useOnChange';
import { agreedOf, type ChosenZoneGoods, type Zone, zoneTotals } from './chosen';
import { PickBar } from './PickBar';
import { useSelection } from './useSelection';

export interface Params {
  type: Zone;
  /** The goods, written as a list. */
  shopSelected: string;
  /** How many packages. */
  totalCount?: number;
  rebatePrice?: number;
  loadVolumeList: { loadVolume?: number }[];
  /** Hears every change at once, so that leaving the page needs no word. */
  handleShopSelected: (
    goods: string,
    price: number,
    count: number,
    rebate: string,
    volume: number,
  ) => void;
}

const tenths = (value: unknown) => number(value).toFixed(1);

/** What one costs, and what is taken off for it. */
const notesOf: Record<Zone, (one: ChosenZoneGoods) => string[]> = {
  gongcheng: ({ singlePrice = 0, standardPrice = 0, diffentPrice = 0 }) => [
    `工程单价￥${singlePrice}(提货价￥${standardPrice}，直扣￥${money(standardPrice - singlePrice)})`,
    `竣工后补差金额￥${diffentPrice}`,
  ],
  tehui({ billPrice = 0, singlePrice = billPrice, standardPrice = 0, batch = '' }) {
    const off = number(standardPrice) && number(standardPrice) - number(singlePrice);
    return [
      `开票单价￥${billPrice}(提货价￥${tenths(standardPrice)}，直扣￥${tenths(off)})`,
      `批次${batch}`,
    ];
  },
  taogou: ({ billPriceShow, price, deductShow }) => [
    `套购单价￥${money(billPriceShow)}（提货价 ￥${price}，直扣￥${cents(number(deductShow))}）`,
  ],
};

/** What is ordered from one of the purchase tab's zones, and how much of it. */
export default function OrderGoodsList() {
  const { type = 'tehui', shopSelected = '[]', totalCount, ...told } = useParams<Params>();
  const { loadVolumeList = [], handleShopSelected } = told;
  const [goods] = useState<ChosenZoneGoods[]>(() => JSON.parse(shopSelected));
  const [sets, setSets] = useState(Number(totalCount) || 0);
  const picks = useSelection<ChosenZoneGoods>(
    undefined,
    goods.map(row => ({ row, quantity: Number(row.counts) || 0 })),
  );
  const leave = useLeave();
  const inSets = type === 'taogou';
  const wanted = inSets ? goods : goods.map(one => ({ ...one, counts: picks.of(one) }));
  const { price, count, rebate, volume: room } = zoneTotals(type, wanted, { ...told, sets });
  const written = JSON.stringify(wanted);
  useOnChange([written, sets], () => {
    handleShopSelected?.(written, price, count, rebate, room);
  });

  function draw(one: ChosenZoneGoods, at: number) {
    const { agreed, ordered, left } = agreedOf(one);
    const row = (
      <Card
        title={one.matklName}
        right={!inSets && picks.of(one) > 0 && '已选择'}
        rightColour={palette.accent}
      >
        <ProductRow
          picture={{ productId: one.productId, model: one.zzprdmodel }}
          name={one.productModel ?? one.zzprdmodel ?? one.productName ?? ''}
          badges={badgesOf(one.productLabel, ['免运费'])}
          specs={[
            inSets && volume((loadVolumeList[at]?.loadVolume ?? 0) * (one.qty ?? 0)),
            !inSets && `协议数量（${agreed}）已下单（${ordered}）`,
          ]}
          price={one.billPriceShow ?? one.billPrice ?? one.singlePrice}
          notes={notesOf[type](one)}
          right={
            inSets ? (
              `x ${one.qty}`
            ) : (
              <StepperNew
                value={picks.of(one)}
                min={0}
                max={left}
                onChange={quantity => picks.set(one, quantity)}
                style={s.w(96)}
              />
            )
          }
        />
      </Card>
    );
    if (type !== 'tehui') return <View key={one.id}>{row}</View>;
    const drop = { label: '取消选择', colour: '#F53F3F', run: () => picks.set(one, 0) };
    return (
      <SwipeRow key={one.id} actions={[drop]}>
        {row}
      </SwipeRow>
    );
  }
  return (
    <Page title="已选商品">
      <ScrollView style={s.uf1} contentContainerStyle={s.pb(16)}>
        {(picks.only ?? goods).map(draw)}
        {inSets && (
          <Card>
            <Facts
              rows={[
                ['体积', volume(room)],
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
        picks={inSets ? undefined : picks}
        amount={price}
        pale={!count}
        label="去结算"
        onPress={leave}
      />
    </Page>
  );
}
