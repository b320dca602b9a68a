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
import { cancellationOf, type SelectedQuantities, selectLines } from './cancelCombination';

interface Props extends Pick<ComponentProps<typeof GoodsTotals>, 'series'> {
  order: MakerOrderDetail;
  /** The order's lines as they are shown, in the same sequence. */
  goods: OrderedGoods[];
  /** Whether a line can be cancelled. Default: unless its own `canCancel` is "N". */
  canCancelLine?: (line: MakerOrderLine) => boolean;
  /** Lines can't be selected one by one, only all of them. */
  cancelsAll?: boolean;
  /**
   * Whether the selected pieces can be cancelled. Default: if they match the combination's ratio.
   * `isWhole`: all remaining pieces are selected.
   */
  isAllowed?: (parts: CombinationPart[], isWhole: boolean) => boolean;
}

/** The goods of a combination. Some pieces can be cancelled, if the rest is still a combination. */
export function CombinationCard(props: Props) {
  const { order, goods, series, cancelsAll, isAllowed = matchesRatio } = props;
  const { canCancelLine = ({ canCancel }) => canCancel !== 'N' } = props;
  const { id = '' } = useParams<{ id: Id }>();
  const { orderLines: lines } = order;
  const isCancellable = (line: MakerOrderLine) =>
    canCancelLine(line) && remainingQuantity(line) > 0;
  const cancellableLines = lines.filter(isCancellable);
  // The order is loaded again whenever the user comes back, for instance from a product. The selection stays
  // unless other pieces can be cancelled by then.
  const [selectedQuantities, select] = useStateOf<SelectedQuantities>(
    cancellableLines.map(remainingQuantity).join(),
    {},
  );
  const areAllSelected =
    cancellableLines.length > 0 &&
    cancellableLines.every(line => `${line.id}` in selectedQuantities);
  const { amount, parts, isWhole, params } = cancellationOf(lines, selectedQuantities, id);

  const selectableGoods = lines.map((line, index): OrderedGoods => {
    const quantity = selectedQuantities[`${line.id}`];
    const isSelected = quantity !== undefined;
    return {
      ...(goods[index] as OrderedGoods),
      tick: !cancelsAll && (
        <Tick
          rowName={line.b2bName}
          on={isSelected}
          disabled={!isCancellable(line)}
          onPress={() => select(selectLines(selectedQuantities, [line], !isSelected))}
        />
      ),
      right: isSelected ? (
        <StepperNew
          value={quantity}
          min={0}
          max={remainingQuantity(line)}
          onChange={newQuantity => select({ ...selectedQuantities, [`${line.id}`]: newQuantity })}
        />
      ) : undefined,
    };
  });

  function cancelSelected() {
    if (!isAllowed(parts, isWhole)) throw new ShownError('不符合组合购比例,请重新选择', 'info');
    NavigationService.navigate('Ordercancel', params);
    // The order may not show a cancellation at once. The same pieces mustn't be cancelled again then.
    select({});
  }
  return (
    <Card title="商品信息">
      <GoodsLines goods={selectableGoods} />
      <GoodsTotals goods={goods} series={series} />
      {cancellableLines.length > 0 && (
        <View style={[s.udr, s.uac, s.mt(8)]}>
          <Tick
            label="全选"
            on={areAllSelected}
            onPress={() =>
              select(selectLines(selectedQuantities, cancellableLines, !areAllSelected))
            }
          />
          <View style={[s.uf1, s.uae, s.mr(12)]}>
            <Price value={amount} />
          </View>
          <Pill plain label="取消所选" onPress={cancelSelected} />
        </View>
      )}
    </Card>
  );
}
