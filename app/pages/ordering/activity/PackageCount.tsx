import { View } from 'react-native';
import { palette, StepperNew, AtomicStyles as s, Text } from '../../../ComponentLibrary';
import { type OrderInActivity, setCount, withSets } from './lines';

interface Props {
  order: OrderInActivity;
  change: (changes: Partial<OrderInActivity>) => void;
}

/** Selects the number of packages; nothing if the activity doesn't sell packages. */
export const PackageCount = ({ order: { kind, sets, lines, isClaimed }, change }: Props) =>
  kind === 'package' && (
    <View style={[s.uf1, s.udr, s.uac, s.uje, { gap: 8 }]}>
      <Text style={[s.fSize(13), s.color(palette.muted)]}>购买套数</Text>
      <StepperNew
        value={sets}
        min={1}
        max={isClaimed ? setCount(lines[0]?.activity) : 999}
        onChange={newCount => change({ sets: newCount, lines: withSets(lines, newCount) })}
        style={s.w(104)}
      />
    </View>
  );
