import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';
import { money, tabularDigits } from './figures';

interface Props {
  value: unknown;
  size?: number;
  colour?: string;
  /** A price that no longer counts. */
  struckThrough?: boolean;
  /** Whole amounts stand without their cents. */
  hidesZeroCents?: boolean;
}

/** An amount whose whole number catches the eye. */
export function Price(props: Props) {
  const { value, size = 16, colour = palette.alert, struckThrough, hidesZeroCents } = props;
  const [whole, rest] = money(value).split('.');
  const small = s.fSize(struckThrough ? size : Math.round(size * 0.75));
  return (
    <Text
      style={[
        small,
        s.color(struckThrough ? '#AAA' : colour),
        struckThrough ? s.utxdt : s.fWeight('500'),
        tabularDigits,
      ]}
    >
      ¥<Text style={s.fSize(size)}>{whole}</Text>
      {!(hidesZeroCents && rest === '00') && `.${rest}`}
    </Text>
  );
}
