import { View } from 'react-native';
import type { CouponCode } from '../../../api/records/sales';
import {
  Button,
  IconSvg,
  isBlank,
  money,
  palette,
  prompt,
  AtomicStyles as s,
  scan,
  Text,
} from '../../../ComponentLibrary';
import { whileBusy } from '../../../core/kit/whileBusy';
import { codeFault, findCoupons, isOnePerLine } from './findCoupons';
import type { RetailSale, SaleLine } from './sale';

const smallText = [s.fSize(13), s.lh(20)];

const AddButton = ({ label, onPress }: { label: string; onPress: () => unknown }) => (
  <Button onPress={onPress} style={[s.h(36), s.plr(12), s.ujc]}>
    <Text style={[smallText, s.color(palette.accent)]}>{label}</Text>
  </Button>
);

/** The coupon's discount for the whole line, or its title if it has no fixed price. */
const discountOf = ({ retailPrice, finalPrice, couponTitle = '' }: CouponCode, quantity: number) =>
  isBlank(finalPrice)
    ? couponTitle
    : `￥${money(quantity * (Number(retailPrice) - Number(finalPrice)))}`;

interface Props {
  sale: RetailSale;
  line: SaleLine;
  onChange: (codes: CouponCode[]) => unknown;
}

/** The coupons of a line. Their codes can be scanned or typed. */
export function CouponCodes({ sale, line, onChange }: Props) {
  const type = sale.couponType?.key;
  const { codes, quantity } = line;
  const addCode = async (code: string, scanned?: boolean) =>
    onChange([...codes, ...(await findCoupons(sale, line, code, scanned))]);

  // Customers' apps show codes in groups of digits.
  const plainCode = (text: string) => text.replace(/\s/g, '');
  const typeCode = () =>
    prompt('填写券码', {
      check: text => codeFault(type, plainCode(text)),
      accept: text => addCode(plainCode(text)),
    });
  async function scanCode() {
    const code = await scan({ isRetail: true, goBack: typeCode });
    // Another code that is entered meanwhile would replace this one.
    if (code) await whileBusy(addCode(code, true));
  }

  return (
    <View style={[s.mt(4), s.plr(10), s.radiusA(6), s.bgColor(palette.panel)]}>
      <View style={[s.udr, s.uac, s.minh(40)]}>
        <Text style={[s.uf1, smallText, s.color(palette.ink)]}>添加券码信息</Text>
        {!(isOnePerLine(type) && codes.length) && (
          <>
            <AddButton label="扫码" onPress={scanCode} />
            <AddButton label="填码" onPress={typeCode} />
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
          <Text style={[s.uf1, smallText, s.color(palette.body)]}>
            券码 {code.couponName}
            {'  '}优惠 {discountOf(code, quantity)}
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
