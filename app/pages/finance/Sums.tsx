import { View } from 'react-native';
import { Figure } from '../../business/cards/parts';
import { AtomicStyles as s } from '../../ComponentLibrary';

interface Props {
  of: [label: string, amount: string][];
  size?: number;
}

/** Amounts side by side: three in a row if there are three, otherwise two. */
export const Sums = ({ of, size = 18 }: Props) => (
  <View style={[s.udr, s.uWrap, { rowGap: 8 }]}>
    {of.map(([label, amount]) => (
      <View key={label} style={[{ width: of.length === 3 ? '33.3%' : '50%' }, s.pr(8)]}>
        <Figure label={label} value={amount} size={size} />
      </View>
    ))}
  </View>
);
