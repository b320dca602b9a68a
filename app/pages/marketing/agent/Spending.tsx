import { money, Price, palette, AtomicStyles as s, Text } from '../../../ComponentLibrary';

/** What all lines come to, in sight while they are filled in. */
export const Spending = ({ amount }: { amount: number }) => (
  <Text style={[s.uf1, s.fSize(13), s.color(palette.ink)]}>
    明细合计：
    <Price value={money(amount)} size={18} />
  </Text>
);
