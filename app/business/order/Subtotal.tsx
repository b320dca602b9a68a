import { View } from 'react-native';
import { money, tabularDigits } from '../../components/screen/figures';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';

interface Props {
  /** The delivery fee; a text while it isn't known. */
  fee: number | string;
  /** The price of the goods, if they are paid as well. */
  amount?: number;
}

const smallPrint = [s.fSize(12), s.lh(18), s.color(palette.muted), tabularDigits];

/** What a line costs if its delivery is charged. */
export const Subtotal = ({ fee, amount }: Props) => (
  <View style={[s.udr, s.mt(6), { columnGap: 12 }]}>
    <Text style={[s.uf1, smallPrint]}>小计</Text>
    <Text style={smallPrint}>服务费：{Number.isNaN(Number(fee)) ? fee : `￥${money(fee)}`}</Text>
    {amount !== undefined && <Text style={smallPrint}>货款：￥{money(amount)}</Text>}
  </View>
);
