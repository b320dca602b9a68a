import type { ReactNode } from 'react';
import { View } from 'react-native';
import type {
  ActivityProduct,
  ActivityRecord,
  ActivityStock,
} from '../../../api/records/activities';
import { PictureOverlay } from '../../../business/goods/PictureOverlay';
import { moneyNotes } from '../../../business/order/activity';
import { joined, palette, AtomicStyles as s, Text, tabularDigits } from '../../../ComponentLibrary';
import { ActivityRow } from '../ActivityRow';
import { isOutOfStock } from './records';

/** 1: upcoming, 2: running, 3: over. */
export type Phase = 1 | 2 | 3;

/** Bar with the share that is sold. Even a small share is visible. */
function SoldBar({ status }: { status?: ActivityStock }) {
  const { qty = 0, purchaseQty = 0 } = status ?? {};
  const share = qty ? Math.min(1, purchaseQty / qty) : 0;
  return (
    <View style={[s.udr, s.uac, s.mt(4)]}>
      <View style={[s.w(160), s.h(6), s.mr(8), s.radiusA(3), s.uof, s.bgColor('#FFE4E1')]}>
        <View
          style={[
            s.h100,
            s.radiusA(3),
            s.bgColor('#F2545B'),
            { width: `${share && Math.max(0.1, share) * 100}%` },
          ]}
        />
      </View>
      <Text style={[s.fSize(12), s.color('#F2545B'), tabularDigits]}>
        {isOutOfStock(status) ? '已抢完' : `已抢${(share * 100).toFixed(2)}%`}
      </Text>
    </View>
  );
}

interface Props {
  activity: ActivityRecord;
  product: ActivityProduct;
  phase: Phase;
  status?: ActivityStock;
  tick?: ReactNode;
  right?: ReactNode;
  onPress?: () => unknown;
}

export function ActivityGoods({ activity, product, phase, status, ...row }: Props) {
  const isBoughtByDealer = Number(status?.custPurchaseQty) > 0;
  const isDeposit = activity.activityType === '认购';
  return (
    <ActivityRow
      {...row}
      line={product}
      specs={[product.productSubtitle || product.importInfo]}
      overlay={
        <>
          {isOutOfStock(status) && <PictureOverlay text="已抢完" />}
          {isBoughtByDealer && (
            <View
              style={[
                s.upa,
                ...[s.top(0), s.left(0), s.plr(4), s.radiusBR(6)],
                s.bgColor(phase === 3 ? palette.muted : '#F2545B'),
              ]}
            >
              <Text style={[s.fSize(10), s.lh(14), s.color('#fff')]}>已抢</Text>
            </View>
          )}
        </>
      }
      notes={[
        joined('  ', ...moneyNotes(product, isDeposit)),
        phase === 1 && `限量${product.qty ?? 0}台`,
      ]}
    >
      {phase === 2 && <SoldBar status={status} />}
    </ActivityRow>
  );
}
