import { View } from 'react-native';
import { Link, NavigationService, AtomicStyles as s, Tick } from '../../../ComponentLibrary';

export const inputStyle = [s.minh(50), s.plr(16), s.mb(12), s.radiusA(12), s.bgColor('#F4F7F7')];
/** Props of `KeyboardScroll` on white pages. */
export const whitePage = {
  style: s.bgColor('#fff'),
  contentContainerStyle: [s.plr(24), s.ptb(20)],
};

interface AgreementTickProps {
  on: boolean;
  onChange: (agreed: boolean) => void;
}

/** Must be ticked before signing in. Accepting the agreement on its own page also ticks it. */
export const AgreementTick = ({ on, onChange }: AgreementTickProps) => (
  <View style={[s.udr, s.uac]}>
    <Tick on={on} onPress={() => onChange(!on)} label="我已阅读并同意" />
    <Link
      label="《隐私协议》"
      onPress={() => NavigationService.navigate('Agreement', { ready: onChange })}
    />
  </View>
);
