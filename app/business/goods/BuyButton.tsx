import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';
import { BuyGradient } from './BuyGradient';

export interface BuyButtonProps {
  label: string;
  /** Dims the button without disabling it. */
  dimmed?: boolean;
  onPress: () => unknown;
}

/** The main button wherever something is bought. */
export const BuyButton = ({ label, dimmed, onPress }: BuyButtonProps) => (
  <Button onPress={onPress} style={[s.w(108), s.h(40), s.radiusA(20), dimmed && s.opacity(0.4)]}>
    <BuyGradient>
      <Text style={[s.fSize(15), s.fWeight('500'), s.color('#fff')]}>{label}</Text>
    </BuyGradient>
  </Button>
);
