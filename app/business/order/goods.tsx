import { Fragment, type ReactNode } from 'react';
import { View } from 'react-native';
import type { Id } from '../../api/records/common';
import type { GoodsBadge } from '../../components/screen/badges';
import { Card } from '../../components/screen/Card';
import { aligned, money, number, sum } from '../../components/screen/figures';
import { Lines } from '../../components/screen/Lines';
import { ProductRow, type ProductRowProps } from '../../components/screen/ProductRow';
import { Totals } from '../../components/screen/Totals';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';
import { Hint } from '../checkout/Hint';
import { Subtotal } from './Subtotal';

/** A line of an order, whoever sells and whichever back end knows it. */
export interface OrderedGoods extends ProductRowProps {
  /** Of one piece, in m³. */
  volume?: unknown;
  /** What the line comes to, where that isn't its price times its quantity. */
  amount?: number;
  /** What its delivery to the end user costs; a text while it isn't known. */
  fee?: number | string;
  /** The part of a combination that it belongs to, and how many of that make one package. */
  group?: { code?: Id; name?: string; each?: unknown };
}

const amountOf = ({ amount, price, quantity }: OrderedGoods) =>
  amount ?? number(price) * number(quantity);

const sumOf = (goods: OrderedGoods[]) => ({
  quantity: sum(goods, ({ quantity }) => quantity),
  volume: sum(goods, ({ volume, quantity }) => number(volume) * number(quantity)),
  amount: sum(goods, amountOf),
});

/** Above the first line of a part of a combination. */
export const CombinationHead = ({ name, each }: NonNullable<OrderedGoods['group']>) => (
  <View style={[s.udr, s.uac, s.ujb, s.mt(8)]}>
    <Text style={[s.uf1, s.fSize(13), s.fWeight('500'), s.color(palette.ink)]}>{name}</Text>
    <Text
      style={[s.plr(6), s.radiusA(3), s.ba(0.5), s.bdColor(palette.idle), s.fSize(12), s.lh(18)]}
    >
      x{`${each ?? 0}`}
    </Text>
  </View>
);

/** The lines of an order; those of a combination stand under the heads of its groups. */
export const GoodsLines = ({ goods }: { goods: OrderedGoods[] }) => (
  <Lines of={goods}>
    {(line, place) => {
      const { fee, group, volume, amount, ...row } = line;
      return (
        <Fragment key={place}>
          {group && group.code !== goods[place - 1]?.group?.code && <CombinationHead {...group} />}
          <ProductRow {...row} />
          {fee !== undefined && <Subtotal fee={fee} amount={amountOf(line)} />}
        </Fragment>
      );
    }}
  </Lines>
);

interface SeriesProps {
  goods: OrderedGoods[];
  /** The series whose share is told. */
  series?: GoodsBadge[];
}

/** What the goods of some series come to, as far as there are any. */
export const SeriesTotals = ({ goods, series = [] }: SeriesProps) =>
  series.map(badge => {
    const { quantity, amount } = sumOf(goods.filter(({ badges }) => badges?.includes(badge)));
    return (
      quantity > 0 && (
        <Text key={badge} style={[s.utxr, s.fSize(12), s.lh(18), s.color(palette.muted), aligned]}>
          {badge}
          {quantity}件,小计:¥{money(amount)}
        </Text>
      )
    );
  });

interface TotalsProps extends SeriesProps {
  /** What they cost together, where that isn't their sum. */
  amount?: unknown;
}

/** What the lines come to. */
export const GoodsTotals = ({ goods, series, amount }: TotalsProps) => (
  <View style={[s.mt(4), s.pt(10), s.bt(0.5), s.bdColor(palette.chip)]}>
    <Totals
      {...sumOf(goods)}
      {...(amount !== undefined && { amount })}
      hint={<Hint style={s.ml(4)} />}
    />
    <SeriesTotals goods={goods} series={series} />
  </View>
);

/** What was ordered, and what it comes to. */
export const GoodsCard = ({
  title = '商品信息',
  right,
  ...of
}: TotalsProps & { title?: string; right?: ReactNode }) => (
  <Card title={title} right={right}>
    <GoodsLines goods={of.goods} />
    <GoodsTotals {...of} />
  </Card>
);
