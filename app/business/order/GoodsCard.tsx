import { Fragment, type ReactNode } from 'react';
import { View } from 'react-native';
import type { Id } from '../../api/records/common';
import type { GoodsBadge } from '../../components/screen/badges';
import { Card } from '../../components/screen/Card';
import { money, sum, tabularDigits, toNumber } from '../../components/screen/figures';
import { Lines } from '../../components/screen/Lines';
import { ProductRow, type ProductRowProps } from '../../components/screen/ProductRow';
import { Totals } from '../../components/screen/Totals';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';
import { Hint } from '../checkout/Hint';
import { Subtotal } from './Subtotal';

/** A line of any kind of order. */
export interface OrderedGoods extends ProductRowProps {
  /** Volume of one piece in m³. */
  volume?: unknown;
  /** Amount of the line, if it isn't price × quantity. */
  amount?: number;
  /** The line's delivery fee; a text while it isn't known. */
  fee?: number | string;
  /** The group of a combination that the line belongs to, and the group's number of pieces in one package. */
  group?: { code?: Id; name?: string; each?: unknown };
}

const amountOf = ({ amount, price, quantity }: OrderedGoods) =>
  amount ?? toNumber(price) * toNumber(quantity);

const sumOf = (goods: OrderedGoods[]) => ({
  quantity: sum(goods, ({ quantity }) => quantity),
  volume: sum(goods, ({ volume, quantity }) => toNumber(volume) * toNumber(quantity)),
  amount: sum(goods, amountOf),
});

/** Shown above the first line of a group. */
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

/** The lines of an order. Each group of a combination has a heading. */
export const GoodsLines = ({ goods }: { goods: OrderedGoods[] }) => (
  <Lines of={goods}>
    {(line, index) => {
      const { fee, group, volume, amount, ...row } = line;
      return (
        <Fragment key={index}>
          {group && group.code !== goods[index - 1]?.group?.code && <CombinationHead {...group} />}
          <ProductRow {...row} />
          {fee !== undefined && <Subtotal fee={fee} amount={amountOf(line)} />}
        </Fragment>
      );
    }}
  </Lines>
);

interface SeriesProps {
  goods: OrderedGoods[];
  /** Each of these series gets a subtotal. */
  series?: GoodsBadge[];
}

/** Quantity and amount per series, if the order contains any of it. */
export const SeriesTotals = ({ goods, series = [] }: SeriesProps) =>
  series.map(badge => {
    const { quantity, amount } = sumOf(goods.filter(({ badges }) => badges?.includes(badge)));
    return (
      quantity > 0 && (
        <Text
          key={badge}
          style={[s.utxr, s.fSize(12), s.lh(18), s.color(palette.muted), tabularDigits]}
        >
          {badge}
          {quantity}件,小计:¥{money(amount)}
        </Text>
      )
    );
  });

interface TotalsProps extends SeriesProps {
  /** The total amount, if it isn't the sum of the lines. */
  amount?: unknown;
}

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

export const GoodsCard = ({
  title = '商品信息',
  right,
  ...totals
}: TotalsProps & { title?: string; right?: ReactNode }) => (
  <Card title={title} right={right}>
    <GoodsLines goods={totals.goods} />
    <GoodsTotals {...totals} />
  </Card>
);
