import { View } from 'react-native';
import type { ActivityLine } from '../../api/records/activities';
import type { Id } from '../../api/records/common';
import { CombinationHead } from '../../business/order/GoodsCard';
import { palette, StepperNew, AtomicStyles as s, sum, Text, useFold } from '../../ComponentLibrary';
import { grouped } from '../../core/CommonUtils';
import { ActivityRow } from './ActivityRow';

interface Line extends Partial<ActivityLine> {
  id: Id;
}

interface Props<L> {
  lines: L[];
  /** How many are wanted of each, by their ids. */
  amounts: Record<string, number>;
  /** Without it they can only be looked at. */
  onChange?: (amounts: Record<string, number>) => unknown;
  /** Of one product, at most. */
  most?: number;
}

/** One part of a combination: of its products any can be chosen, in any number. */
function Part<L extends Line>({ lines, amounts, onChange, most = 999 }: Props<L>) {
  const { shown, fold } = useFold(lines, 3);
  const [head] = lines;
  const name = head?.productGroupRemark;
  const count = sum(lines, ({ id }) => amounts[id]);
  return (
    <View style={s.pb(8)}>
      <CombinationHead name={name} each={head?.packageNum} />
      {shown.map(line => (
        <ActivityRow
          key={line.id}
          line={line}
          right={
            <StepperNew
              value={amounts[line.id] ?? 0}
              min={0}
              max={most}
              disabled={!onChange}
              onChange={amount => onChange?.({ ...amounts, [line.id]: amount })}
              style={s.w(96)}
            />
          }
        />
      ))}
      <View style={[s.udr, s.uac, s.ujb, s.minh(32)]}>
        <Text style={[s.fSize(12), s.color(palette.muted)]}>
          已选择{name}组产品{'   '}共{count}台
        </Text>
        {fold}
      </View>
    </View>
  );
}

/** The parts of a combination, and how much of each is wanted. */
export const Members = <L extends Line>({ lines, ...of }: Props<L>) =>
  grouped(lines, ({ productGroup }) => productGroup).map(([group, members]) => (
    <Part key={group} lines={members} {...of} />
  ));
