import type { ComponentProps } from 'react';
import { View } from 'react-native';
import type { Id } from '../../../api/records/common';
import type { MakerOrderDetail, MakerOrderLine } from '../../../api/records/orders';
import {
  Card,
  type CombinationPart,
  GoodsLines,
  GoodsTotals,
  matchesRatio,
  NavigationService,
  type OrderedGoods,
  Pill,
  Price,
  remainingQuantity,
  ShownError,
  StepperNew,
  AtomicStyles as s,
  Tick,
  useParams,
  useStateOf,
} from '../../../ComponentLibrary';
import { type CalledOffQuantities, calledOff, ticked } from './calledOff';

interface Props extends Pick<ComponentProps<typeof GoodsTotals>, 'series'> {
  order: MakerOrderDetail;
  /** How its lines look, in their order. */
  goods: OrderedGoods[];
  /** Which lines can be called off, */
  free?: (line: MakerOrderLine) => boolean;
  /** only all together, */
  together?: boolean;
  /** and which pieces of them: by packages, unless it says more. `whole`: all that is left. */
  holds?: (parts: CombinationPart[], whole: boolean) => boolean;
}

/** The goods of a combination, of which pieces can be called off as long as what is left is one. */
export function CombinationCard(props: Props) {
  const { order, goods, series, together, holds = matchesRatio } = props;
  const { free = ({ canCancel }) => canCancel !== 'N' } = props;
  const { id = '' } = useParams<{ id: Id }>();
  const [chosen, choose] = useStateOf<CalledOffQuantities>(order, {});
  const { orderLines: lines } = order;
  const isOffered = (line: MakerOrderLine) => free(line) && remainingQuantity(line) > 0;
  const offered = lines.filter(isOffered);
  const all = offered.length > 0 && offered.every(line => `${line.id}` in chosen);
  const { amount, parts, whole, params } = calledOff(lines, chosen, id);

  const chooseable = lines.map((line, place): OrderedGoods => {
    const quantity = chosen[`${line.id}`];
    const on = quantity !== undefined;
    return {
      ...(goods[place] as OrderedGoods),
      tick: !together && (
        <Tick
          rowName={line.b2bName}
          on={on}
          disabled={!isOffered(line)}
          onPress={() => choose(ticked(chosen, [line], !on))}
        />
      ),
      right: on ? (
        <StepperNew
          value={quantity}
          min={0}
          max={remainingQuantity(line)}
          onChange={next => choose({ ...chosen, [`${line.id}`]: next })}
        />
      ) : undefined,
    };
  });

  function callOff() {
    if (!holds(parts, whole)) throw new ShownError('不符合组合购比例,请重新选择', 'info');
    NavigationService.navigate('Ordercancel', params);
  }
  return (
    <Card title="商品信息">
      <GoodsLines goods={chooseable} />
      <GoodsTotals goods={goods} series={series} />
      {offered.length > 0 && (
        <View style={[s.udr, s.uac, s.mt(8)]}>
          <Tick label="全选" on={all} onPress={() => choose(ticked(chosen, offered, !all))} />
          <View style={[s.uf1, s.uae, s.mr(12)]}>
            <Price value={amount} />
          </View>
          <Pill plain label="取消所选" onPress={callOff} />
        </View>
      )}
    </Card>
  );
}
