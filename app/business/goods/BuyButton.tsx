import { LinearGradient } from 'expo-linear-gradient';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';
import { buyColours } from './BuySheet';

export interface BuyButtonProps {
  label: string;
  /** Dims the button without disabling it. */
  dimmed?: boolean;
  onPress: () => unknown;
}

/** The main button wherever something is bought. */
export const BuyButton = ({ label, dimmed, onPress }: BuyButtonProps) => (
  <Button onPress={onPress} style={[s.w(108), s.h(40), s.radiusA(20), dimmed && s.opacity(0.4)]}>
    <LinearGradient
      colors={buyColours(false)}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 0 }}
      style={[s.uf1, s.uac, s.ujc]}
    >
      <Text style={[s.fSize(15), s.fWeight('500'), s.color('#fff')]}>{label}</Text>
    </LinearGradient>
  </Button>
);
