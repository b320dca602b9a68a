import { View } from 'react-native';
import { palette, StepperNew, AtomicStyles as s, Text } from '../../../ComponentLibrary';
import { type InActivity, setsOf, withSets } from './lines';

interface Props {
  order: InActivity;
  change: (changes: Partial<InActivity>) => void;
}

/** How many packages are ordered; without packages nothing. */
export const Sets = ({ order: { kind, sets, lines, isClaimed }, change }: Props) =>
  kind === 'package' && (
    <View style={[s.uf1, s.udr, s.uac, s.uje, { gap: 8 }]}>
      <Text style={[s.fSize(13), s.color(palette.muted)]}>购买套数</Text>
      <StepperNew
        value={sets}
        min={1}
        max={isClaimed ? setsOf(lines[0]?.activity) : 999}
        onChange={entered => change({ sets: entered, lines: withSets(lines, entered) })}
        style={s.w(104)}
      />
    </View>
  );
