import { money, Price, palette, AtomicStyles as s, Text } from '../../../ComponentLibrary';

interface Props {
  /** "计划金额", "实际金额" */
  label: string;
  amount: number;
}

/** The total of all cost lines, shown beside the form's button. */
export const Spending = ({ label, amount }: Props) => (
  <Text style={[s.uf1, s.fSize(13), s.color(palette.ink)]}>
    {label}合计：
    <Price value={money(amount)} size={18} />
  </Text>
);
