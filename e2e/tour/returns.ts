import { saleNum } from '../../server/standin/world/orders';
import type { Line, World } from '../everyPage';

/** A return of the distributor, as the list of its agent hands it on. */
const row =
  (claimed = false) =>
  ({ returns, orders }: World) => {
    const found = returns.find(
      one =>
        !!one.claimed === claimed &&
        orders.some(({ id, customerId }) => id === one.orderId && customerId === 503),
    );
    return { type: 'CK', obj: { returnId: found?.id, returnNum: found?.documentNum } };
  };

/** The newest order that a dealer has sold, or bought, and that has long arrived. */
const order =
  (of: 'sellerId' | 'customerId', dealer: number) =>
  ({ orders }: World) => {
    const found = orders.find(one => one[of] === dealer && one.done.shipped);
    return { id: found?.id, obj: { documentNum: found && saleNum(found) } };
  };

export default [
  ['NewChannelProReturn', { type: 'home' }],
  ['PurchaseReturn'],
  ['ChannelReturnList', { type: 'findReturnOrderLike' }, 'agent'],
  ['ReturnDetailsXS', ({ returns }) => ({ id: returns[0]?.id })],
  ['ReturnDetailsCG', ({ returns }) => ({ id: returns[1]?.id }), 'fx'],
  ['SalesReturnEntry', order('sellerId', 501)],
  ['SalesReturnReceiptXS', world => ({ ...order('sellerId', 501)(world), type: '零售退货' })],
  ['SalesReturnReceiptCG', order('customerId', 503), 'fx'],
  ['ReturnGoodsSureDL', row(), 'agent'],
  ['ReturnGoodsSureFX', row(true), 'fx'],
  ['DefectReturnIndex'],
  ['DefectReturnDetail', ({ defects }) => ({ id: defects[0]?.id })],
  ['DefectReturnCommodity', { isIdentifyed: 1, outBoundItem: [], orgId: 1103 }],
  ['DefectReturnMachine', { isIdentifyed: 1, ckdItemArr: [], selectObj: { model: 'BCD-258' } }],
  ['DefectiveReturn', world => ({ ...order('sellerId', 501)(world), method: 'orderReturnDetail' })],
  ['DefectiveProductReturn'],
  ['AddProduct'],
] satisfies Line[];
