import { View } from 'react-native';
import { palette, AtomicStyles as s, Table, Text, useFold } from '../../../ComponentLibrary';
import type { RedeemedCoupon as Coupon } from './coupons';

export function RedeemedCoupons({ coupons }: { coupons: Coupon[] }) {
  const { shown, fold } = useFold(coupons, 3);
  if (!coupons.length) return null;
  return (
    <View style={s.mt(8)}>
      <View style={[s.udr, s.uac, s.ujb, s.minh(32)]}>
        <Text style={[s.fSize(13), s.color(palette.body)]}>券码信息</Text>
        {fold}
      </View>
      <Table
        columns={[
          { title: '券码', value: 'code', width: 2 },
          { title: '优惠', value: 'discount' },
          { title: '卡券类型', value: 'kind' },
        ]}
        rows={shown}
      />
    </View>
  );
}
