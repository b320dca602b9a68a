import { View } from 'react-native';
import { Link, NavigationService, AtomicStyles as s, Tick } from '../../../ComponentLibrary';

/** Lines to type in stand on a ground of their own. */
export const field = [s.minh(50), s.plr(16), s.mb(12), s.radiusA(12), s.bgColor('#F4F7F7')];
/** And on a white page. */
export const ground = { style: s.bgColor('#fff'), contentContainerStyle: [s.plr(24), s.ptb(20)] };

interface AgreedProps {
  on: boolean;
  onChange: (agreed: boolean) => void;
}

/** Must be ticked before the sign-in. Accepting the agreement on its own page ticks it, too. */
export const Agreed = ({ on, onChange }: AgreedProps) => (
  <View style={[s.udr, s.uac]}>
    <Tick on={on} onPress={() => onChange(!on)} label="我已阅读并同意" />
    <Link
      label="《隐私协议》"
      onPress={() => NavigationService.navigate('Agreement', { ready: onChange })}
    />
  </View>
);
