import { View } from 'react-native';
import { AtomicStyles as s } from '../core/AtomicStyles';
import { palette } from '../core/palette';

/** The picture of a switch. The control around it handles presses. */
export const Toggle = ({ on, colour = palette.accent }: { on: boolean; colour?: string }) => (
  <View
    style={[
      s.w(42),
      s.h(24),
      s.pa(2),
      s.radiusA(12),
      on ? s.uae : s.uas,
      s.bgColor(on ? colour : '#CCCCCC'),
    ]}
  >
    <View style={[s.w(20), s.h(20), s.radiusA(10), s.bgColor('#fff')]} />
  </View>
);
