import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';

interface Props {
  label: string;
  onPress: () => unknown;
  /** For use in a line of text, which it does not make higher. */
  inline?: boolean;
}

export const Link = ({ label, onPress, inline }: Props) => (
  <Button
    role="link"
    onPress={onPress}
    style={inline ? [s.ptb(10), s.mtb(-10)] : [s.minh(40), s.ujc]}
  >
    <Text style={[s.fSize(14), s.color(palette.accent)]}>{label}</Text>
  </Button>
);
