import { LinearGradient } from 'expo-linear-gradient';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';
import { buyColours } from './BuySheet';

interface Props {
  label: string;
  fromAgent?: boolean;
  disabled?: boolean;
  onPress: () => unknown;
}

/** The main action of a page that buys. */
export const BuyButton = ({ label, fromAgent = false, disabled, onPress }: Props) => (
  <Button
    disabled={disabled}
    onPress={onPress}
    style={[s.w(108), s.h(40), s.radiusA(20), disabled && s.opacity(0.4)]}
  >
    <LinearGradient
      colors={buyColours(fromAgent)}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 0 }}
      style={[s.uf1, s.uac, s.ujc]}
    >
      <Text style={[s.fSize(15), s.fWeight('500'), s.color('#fff')]}>{label}</Text>
    </LinearGradient>
  </Button>
);
