import { View } from 'react-native';
import type { CouponCode } from '../../../api/records/sales';
import {
  Button,
  IconSvg,
  money,
  palette,
  prompt,
  AtomicStyles as s,
  scan,
  Text,
} from '../../../ComponentLibrary';
import { codeFault, isSingle, lookUp } from './codes';
import type { RetailSale, SaleLine } from './sale';

const small = [s.fSize(13), s.lh(20)];

const Add = ({ label, onPress }: { label: string; onPress: () => unknown }) => (
  <Button onPress={onPress} style={[s.h(36), s.plr(12), s.ujc]}>
    <Text style={[small, s.color(palette.accent)]}>{label}</Text>
  </Button>
);

/** What a code takes off the line. */
const worthOf = ({ retailPrice, finalPrice, couponTitle = '' }: CouponCode, quantity: number) =>
  finalPrice === undefined
    ? couponTitle
    : `￥${money(quantity * (Number(retailPrice) - Number(finalPrice)))}`;

interface Props {
  sale: RetailSale;
  line: SaleLine;
  onChange: (codes: CouponCode[]) => unknown;
}

/** The coupons with which a line is paid, scanned or typed. */
export function Codes({ sale, line, onChange }: Props) {
  const type = sale.coupons?.key;
  const { codes, quantity } = line;
  const attach = async (code: string, scanned?: boolean) =>
    onChange([...codes, ...(await lookUp(sale, line, code, scanned))]);

  const enter = () =>
    prompt('填写券码', { check: text => codeFault(type, text), accept: text => attach(text) });
  async function read() {
    const code = await scan({ isRetail: true, goBack: enter });
    if (code) await attach(code, true);
  }

  return (
    <View style={[s.mt(4), s.plr(10), s.radiusA(6), s.bgColor(palette.panel)]}>
      <View style={[s.udr, s.uac, s.minh(40)]}>
        <Text style={[s.uf1, small, s.color(palette.ink)]}>添加券码信息</Text>
        {!(isSingle(type) && codes.length) && (
          <>
            <Add label="扫码" onPress={read} />
            <Add label="填码" onPress={enter} />
          </>
        )}
      </View>
      {type === '2' && (
        <Text style={[s.pb(8), s.fSize(12), s.lh(17), s.color(palette.muted)]}>
          *现已切换新抖音券，原抖音15位券码已不再支持核销
        </Text>
      )}
      {codes.map(code => (
        <View key={code.couponName} style={[s.udr, s.uac, s.minh(40)]}>
          <Text style={[s.uf1, small, s.color(palette.body)]}>
            券码 {code.couponName}
            {'  '}优惠 {worthOf(code, quantity)}
          </Text>
          <Button
            accessibilityLabel={`移除${code.couponName}`}
            onPress={() => onChange(codes.filter(other => other !== code))}
            style={[s.w(40), s.h(40), s.uac, s.ujc]}
          >
            <IconSvg type="iconqingchu" width={16} height={16} />
          </Button>
        </View>
      ))}
    </View>
  );
}
