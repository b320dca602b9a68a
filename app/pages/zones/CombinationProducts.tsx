import { View } from 'react-native';
import type { ActivityLine } from '../../api/records/activities';
import type { Id } from '../../api/records/common';
import { CombinationHead } from '../../business/order/GoodsCard';
import { palette, StepperNew, AtomicStyles as s, sum, Text, useFold } from '../../ComponentLibrary';
import { groupBy } from '../../core/CommonUtils';
import { ActivityRow } from './ActivityRow';

interface Line extends Partial<ActivityLine> {
  id: Id;
}

interface Props<L> {
  lines: L[];
  /** Quantities by the id of the line. */
  quantities: Record<string, number>;
  /** If missing, the quantities are read-only. */
  onChange?: (amounts: Record<string, number>) => unknown;
  /** Maximum for one product. */
  max?: number;
}

/** One group of a combination. Its products can be chosen in any quantity. */
function CombinationGroup<L extends Line>({ lines, quantities, onChange, max = 999 }: Props<L>) {
  const { shown, fold } = useFold(lines, 3);
  const [first] = lines;
  const name = first?.productGroupRemark;
  const count = sum(lines, ({ id }) => quantities[id]);
  return (
    <View style={s.pb(8)}>
      <CombinationHead name={name} each={first?.packageNum} />
      {shown.map(line => (
        <ActivityRow
          key={line.id}
          line={line}
          right={
            <StepperNew
              value={quantities[line.id] ?? 0}
              min={0}
              max={max}
              disabled={!onChange}
              onChange={quantity => onChange?.({ ...quantities, [line.id]: quantity })}
              style={s.w(96)}
            />
          }
        />
      ))}
      <View style={[s.udr, s.uac, s.ujb, s.minh(32)]}>
        <Text style={[{ flexShrink: 1 }, s.fSize(12), s.color(palette.muted)]}>
          已选择{name}组产品{'   '}共{count}台
        </Text>
        {fold}
      </View>
    </View>
  );
}

/** The groups of a combination, with a stepper for each product. */
export const CombinationProducts = <L extends Line>({ lines, ...groupProps }: Props<L>) =>
  groupBy(lines, ({ productGroup }) => productGroup).map(([group, members]) => (
    <CombinationGroup key={group} lines={members} {...groupProps} />
  ));
