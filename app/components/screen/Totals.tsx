import type { ReactNode } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';
import { volume as cubic, tabularDigits } from './figures';
import { Price } from './Price';

interface Props {
  quantity: unknown;
  /** In cubic metres. */
  volume?: unknown;
  amount?: unknown;
  /** What the amount is for, for instance "定金". */
  amountName?: string;
  /** Beside the volume, for instance an explanation of the freight. */
  hint?: ReactNode;
}

export const Totals = ({ quantity, volume, amount, amountName, hint }: Props) => (
  <View style={[s.udr, s.uWrap, s.uac, s.ujb, { flexGrow: 1, flexShrink: 1, columnGap: 12 }]}>
    <View style={[s.udr, s.uac]}>
      <Text style={[s.fSize(13), s.lh(20), s.color(palette.muted), tabularDigits]}>
        共{Number(quantity) || 0}件{volume !== undefined && `,${cubic(volume)}`}
      </Text>
      {hint}
    </View>
    {amount !== undefined && (
      <Text style={[s.fSize(13), s.color(palette.ink)]}>
        {amountName}合计：
        <Price value={amount} size={18} />
      </Text>
    )}
  </View>
);
