import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';
import { aligned, money } from './figures';

interface Props {
  value: unknown;
  size?: number;
  colour?: string;
  /** A price that no longer counts. */
  struck?: boolean;
  /** Whole amounts stand without their cents. */
  short?: boolean;
}

/** An amount whose whole number catches the eye. */
export function Price(props: Props) {
  const { value, size = 16, colour = palette.alert, struck, short } = props;
  const [whole, rest] = money(value).split('.');
  const small = s.fSize(struck ? size : Math.round(size * 0.75));
  return (
    <Text
      style={[
        small,
        s.color(struck ? '#AAA' : colour),
        struck ? s.utxdt : s.fWeight('500'),
        aligned,
      ]}
    >
      ¥<Text style={s.fSize(size)}>{whole}</Text>
      {!(short && rest === '00') && `.${rest}`}
    </Text>
  );
}
