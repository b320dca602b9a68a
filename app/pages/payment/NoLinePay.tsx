import { useState } from 'react';
import { MainApiClient as api, ask } from '../../api';
import type { Id } from '../../api/records/common';
import {
  Card,
  DetailScreen,
  Facts,
  ifNotRefused,
  MainButton,
  NavigationService,
  TimeLeft,
  Toast,
  useParams,
} from '../../ComponentLibrary';
import { Due, Methods } from './parts';
import type { PaymentChoice } from './payment';
import { usePaying } from './usePaying';

export interface Params {
  price: number;
  /** The time until the order is cancelled, such as "05:30". */
  onLinepayDateStr?: string;
  orderCode: string;
  orderId: Id;
}

/** Pays for the goods of an order. */
export default function NoLinePay() {
  const { price, onLinepayDateStr = '', orderCode, orderId: id } = useParams<Params>();
  const [method, setMethod] = useState<PaymentChoice['method']>();
  const send = (payType: 'QR' | '') =>
    ask(api.order_gotoPayInfond_POST, { id, payType }, { ok: [0] });
  const pay = usePaying({
    amount: Number(price),
    fromBalance: () => send(''),
    cashier: async () => ({
      route: 'PublicWebview',
      params: { url: await send('QR'), title: '订单支付' },
    }),
    lookAt: { name: '采购订单', route: 'OrderList' },
    onPaid() {
      Toast.success('支付成功');
      NavigationService.goBack();
    },
  });
  return (
    <DetailScreen<{ canUseMoney?: number }>
      title="订单支付"
      load={async () =>
        (await ifNotRefused(ask(api.order_queryBalancend_GET, { orderId: id }, { ok: [0] }))) ?? {}
      }
      footer={() => <MainButton label="去支付" onPress={() => pay(method)} />}
    >
      {({ canUseMoney }) => (
        <>
          <Due label="应付金额" amount={price}>
            <TimeLeft left={onLinepayDateStr} />
          </Due>
          <Card title="其他信息">
            <Facts rows={[['订单号：', orderCode, { copy: true }]]} />
          </Card>
          <Methods balance={canUseMoney} method={method} onPick={setMethod} />
        </>
      )}
    </DetailScreen>
  );
}
