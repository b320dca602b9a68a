import { saleNum } from '../../server/standin/world/orders';
import type { Line, World } from '../visitEveryPage';

/** A distributor's return, as its agent's list passes it to pages. `isClaimed`: the agent has requested it. */
const returnRow =
  (isClaimed = false) =>
  ({ returns, orders }: World) => {
    // `!!` counts an unset `claimed` as false, so that the comparison also works for returns
    // without this field. The return itself names no buyer here, so the buyer is looked up through
    // its order.
    const returnOrder = returns.find(
      item =>
        !!item.claimed === isClaimed &&
        orders.some(({ id, customerId }) => id === item.orderId && customerId === 503),
    );
    return { type: 'CK', obj: { returnId: returnOrder?.id, returnNum: returnOrder?.documentNum } };
  };

/** The newest shipped order that the dealer has sold or bought. */
const latestOrder =
  (party: 'sellerId' | 'customerId', dealer: number) =>
  ({ orders }: World) => {
    // `find` takes the first match, which is the newest only as long as `orders` starts with the
    // newest.
    const order = orders.find(item => item[party] === dealer && item.done.shipped);
    return { id: order?.id, obj: { documentNum: order && saleNum(order) } };
  };

export default [
  ['NewChannelProReturn', { type: 'home' }],
  ['PurchaseReturn'],
  ['ChannelReturnList', { type: 'findReturnOrderLike' }, 'agent'],
  ['ReturnDetailsXS', ({ returns }) => ({ id: returns[0]?.id })],
  ['ReturnDetailsCG', ({ returns }) => ({ id: returns[1]?.id }), 'fx'],
  ['SalesReturnEntry', latestOrder('sellerId', 501)],
  ['SalesReturnReceiptXS', world => ({ ...latestOrder('sellerId', 501)(world), type: '零售退货' })],
  ['SalesReturnReceiptCG', latestOrder('customerId', 503), 'fx'],
  ['ReturnGoodsSureDL', returnRow(), 'agent'],
  ['ReturnGoodsSureFX', returnRow(true), 'fx'],
  ['DefectReturnIndex'],
  ['DefectReturnDetail', ({ defects }) => ({ id: defects[0]?.id })],
  ['DefectReturnCommodity', { isIdentifyed: 1, outBoundItem: [], orgId: 1103 }],
  ['DefectReturnMachine', { isIdentifyed: 1, ckdItemArr: [], selectObj: { model: 'BCD-258' } }],
  [
    'DefectiveReturn',
    world => ({ ...latestOrder('sellerId', 501)(world), method: 'orderReturnDetail' }),
  ],
  ['DefectiveProductReturn'],
  ['AddProduct'],
] satisfies Line[];
