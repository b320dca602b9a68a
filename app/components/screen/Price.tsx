import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';
import { money, tabularDigits } from './figures';

interface Props {
  value: unknown;
  size?: number;
  colour?: string;
  /** For a former price. */
  struckThrough?: boolean;
  hidesZeroCents?: boolean;
}

/** An amount in yuan, with small decimals. */
export function Price(props: Props) {
  const { value, size = 16, colour = palette.alert, struckThrough, hidesZeroCents } = props;
  const [whole, decimals] = money(value).split('.');
  const smallText = s.fSize(struckThrough ? size : Math.round(size * 0.75));
  return (
    <Text
      style={[
        smallText,
        s.color(struckThrough ? '#AAA' : colour),
        struckThrough ? s.utxdt : s.fWeight('500'),
        tabularDigits,
      ]}
    >
      ¥<Text style={s.fSize(size)}>{whole}</Text>
      {!(hidesZeroCents && decimals === '00') && `.${decimals}`}
    </Text>
  );
}
