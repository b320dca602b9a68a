import { timeIn } from '../dates';
import { refuse } from '../kit';
import type { World } from './';
import { dictionary } from './dictionaries';
import { markDone } from './messages';
import { type FeeDocument, isFeeOverdue, isPaymentOverdue, type Order } from './orders';
import { roundedSum, toCents } from './prices';
import { continueOrder, reachedAt, stageOf } from './progress';
import { returnsAtMaker } from './returns';

/** The dealer's account ("purse") for delivery fees. Other accounts are named after organisation and family. */
export const feePurse = 'fees';

/** A payment into an account, or from it if the amount is negative. */
export interface Booking {
  customerId: number;
  purse: string;
  amount: number;
  businessTypeName: string;
  voucher: string;
  orderDateStr: string;
}

/** The cost of an order from the maker, without cancelled pieces. */
export const costOf = ({ lines }: Order) =>
  roundedSum(lines.map(({ price, quantity, cancelled }) => price * (quantity - cancelled)));

const ordersOf = (world: World, customerId: number, purse: string) =>
  world.orders.filter(
    order =>
      order.customerId === customerId &&
      order.orgAndGroup === purse &&
      !order.sellerId &&
      order.paidOnline === undefined,
  );

const bookedFor = (world: World, customerId: number, purse: string) =>
  world.bookings.filter(
    booking =>
      booking.customerId === customerId &&
      booking.purse === purse &&
      // Bookings in the future don't count yet.
      booking.orderDateStr <= timeIn(world),
  );

/**
 * All bookings of an account. Orders from the maker are paid when they are shipped. Returns are refunded once
 * the maker has the goods.
 */
export function flowOf(world: World, customerId: number, purse: string): Booking[] {
  const payments = ordersOf(world, customerId, purse).flatMap(order => {
    const orderDateStr = reachedAt(world, order, 'shipped');
    const bill = { businessTypeName: '提货扣款', voucher: order.code, amount: -costOf(order) };
    return orderDateStr ? [{ customerId, purse, ...bill, orderDateStr }] : [];
  });
  const returned = returnsAtMaker(world, customerId)
    .filter(returnedOrder => returnedOrder.purse === purse)
    .map(({ documentNum: voucher, lines, since: orderDateStr }) => ({
      customerId,
      purse,
      businessTypeName: '退货入账',
      voucher,
      orderDateStr,
      amount: roundedSum(lines.map(({ price, quantity }) => price * quantity)),
    }));
  const flow = [...bookedFor(world, customerId, purse), ...payments, ...returned];
  return flow.sort((a, b) => b.orderDateStr.localeCompare(a.orderDateStr));
}

const reservesMoney = (world: World, order: Order) =>
  ['feeDue', 'placed', 'approved'].includes(stageOf(world, order));

/** The orders for which money is reserved. */
export const ordersWithReservedMoney = (world: World, customerId: number, purse: string) =>
  ordersOf(world, customerId, purse).filter(order => reservesMoney(world, order));

export function balanceOf(world: World, customerId: number, purse: string) {
  const account = roundedSum(flowOf(world, customerId, purse).map(({ amount }) => amount));
  const waiting = roundedSum(ordersWithReservedMoney(world, customerId, purse).map(costOf));
  return { account, waiting, free: toCents(account - waiting) };
}

/** Books a payment. Refuses to take more than the account has. */
export function bookMoney(world: World, booking: Omit<Booking, 'orderDateStr'>) {
  const { customerId, purse, amount } = booking;
  if (amount < 0 && balanceOf(world, customerId, purse).free + amount < 0)
    refuse(purse === feePurse ? '余额不足，请选择在线支付' : '账户余额不足!');
  world.bookings.push({ ...booking, orderDateStr: timeIn(world) });
}

/** Whether an order was cancelled or rejected. */
const isCancelled = ({ done }: Order) => !!(done.cancelled || done.rejected);

/** Pays an order at a bank or from the dealer's account, so that it can continue. */
export function payOrder(world: World, order: Order, method: '在线支付' | '余额支付' = '在线支付') {
  if (order.paidOnline !== false) refuse('订单已支付，请勿重复支付');
  if (isCancelled(order)) refuse('订单已取消，无需支付');
  if (isPaymentOverdue(world, order)) refuse('订单已逾期取消');
  const { customerId, orgAndGroup: purse, code: voucher } = order;
  if (method === '余额支付' && customerId)
    bookMoney(world, {
      customerId,
      purse,
      voucher,
      amount: -costOf(order),
      businessTypeName: '订单支付',
    });
  order.paidOnline = true;
  continueOrder(world, order);
}

/** Refunds cancelled pieces to the account from which they were paid. */
export function refund(world: World, { code }: Order, amount: number) {
  const payment = world.bookings.find(({ voucher }) => voucher === code);
  if (payment && amount) bookMoney(world, { ...payment, amount, businessTypeName: '订单退款' });
}

/** Whether the delivery was cancelled. */
export const isVoid = ({ orders }: World, { orderId }: FeeDocument) => {
  const order = orders.find(({ id }) => id === orderId);
  return !!order && isCancelled(order);
};

/** Cancels the delivery fees of a cancelled order, and refunds those that were paid from the balance. */
export function cancelFees(world: World, order: Order) {
  for (const { orderId, code, customerId, amount, paid } of world.fees) {
    if (orderId !== order.id) continue;
    markDone(world, 'ServiceFeeReceipt', code);
    const refundBooking = { customerId, purse: feePurse, amount, voucher: code };
    if (paid?.how === '余额支付')
      bookMoney(world, { ...refundBooking, businessTypeName: '物流服务费退款' });
  }
}

/** Refuses fees that are already paid, overdue or cancelled. */
export function checkPayable(world: World, fees: FeeDocument[], invoiceType: unknown) {
  if (fees.some(fee => isVoid(world, fee))) refuse('订单已取消，无需支付服务费');
  if (fees.some(({ paid }) => paid)) refuse('服务费单据已支付，请勿重复支付');
  if (fees.some(fee => isFeeOverdue(world, fee))) refuse('服务费单据已过期');
  const types = dictionary(14963960652).map(({ code }) => `${code}`);
  if (!types.includes(`${invoiceType}`)) refuse('请选择开票类型');
}

/** Pays several fee documents together, from the balance or at a bank. */
export function payFees(
  world: World,
  fees: FeeDocument[],
  method: '余额支付' | '在线支付',
  invoiceType: unknown,
) {
  checkPayable(world, fees, invoiceType);
  const [first] = fees;
  const amount = roundedSum(fees.map(fee => fee.amount));
  if (first && method === '余额支付')
    bookMoney(world, {
      customerId: first.customerId,
      purse: feePurse,
      amount: -amount,
      businessTypeName: '物流服务费',
      voucher: fees.map(({ code }) => code).join(','),
    });
  for (const fee of fees) {
    fee.paid = { at: timeIn(world), how: method, invoiceType: `${invoiceType}` };
    markDone(world, 'ServiceFeeReceipt', fee.code);
    const order = world.orders.find(({ id }) => id === fee.orderId);
    if (order) continueOrder(world, order);
  }
}
