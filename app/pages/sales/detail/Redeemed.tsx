import { useState } from 'react';
import { View } from 'react-native';
import { Button, AtomicStyles as s, Table, Text } from '../../../ComponentLibrary';
import type { Redeemed as Coupon } from './coupons';

/** So many are in sight at first. */
const few = 3;

/** What was redeemed on a line. */
export function Redeemed({ coupons }: { coupons: Coupon[] }) {
  const [open, setOpen] = useState(false);
  if (!coupons.length) return null;
  return (
    <View style={s.mt(8)}>
      <View style={[s.udr, s.uac, s.ujb, s.minh(32)]}>
        <Text style={[s.fSize(13), s.color('#4E5969')]}>券码信息</Text>
        {coupons.length > few && (
          <Button onPress={() => setOpen(!open)} style={[s.h(40), s.mtb(-4), s.pl(16), s.ujc]}>
            <Text style={[s.fSize(13), s.color('#00AAA6')]}>{open ? '收起' : '展开'}</Text>
          </Button>
        )}
      </View>
      <Table
        columns={[
          { title: '券码', value: 'code', width: 2 },
          { title: '优惠', value: 'worth' },
          { title: '卡券类型', value: 'kind' },
        ]}
        rows={open ? coupons : coupons.slice(0, few)}
      />
    </View>
  );
}
