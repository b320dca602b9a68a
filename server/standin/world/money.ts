import { time } from '../dates';
import { refuse } from '../kit';
import type { World } from './';
import { dictionary } from './dictionaries';
import { settle } from './messages';
import { type FeeDocument, isLate, isOverdue, type Order } from './orders';
import { reached, setOut, stageOf } from './progress';
import { backAtMaker } from './returns';
import { toCents } from './trade';

/** The account for delivery fees; every other one is for an organisation and product family. */
export const feePurse = 'fees';

/** Money that was paid into an account, or taken from it (an amount below 0). */
export interface Booking {
  customerId: number;
  purse: string;
  amount: number;
  businessTypeName: string;
  voucher: string;
  orderDateStr: string;
}

const sum = (amounts: number[]) => toCents(amounts.reduce((total, amount) => total + amount, 0));

/** The cost of an order from the maker, without cancelled pieces. */
export const costOf = ({ lines }: Order) =>
  sum(lines.map(({ price, quantity, cancelled }) => price * (quantity - cancelled)));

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
    known =>
      known.customerId === customerId &&
      known.purse === purse &&
      // Later payments don't count yet.
      known.orderDateStr <= time(world),
  );

/**
 * All bookings of an account. An order from the maker is paid when it is shipped; the money for a return
 * comes back once the maker has the goods.
 */
export function flowOf(world: World, customerId: number, purse: string): Booking[] {
  const shipped = ordersOf(world, customerId, purse).flatMap(order => {
    const orderDateStr = reached(world, order, 'shipped');
    const bill = { businessTypeName: '提货扣款', voucher: order.code, amount: -costOf(order) };
    return orderDateStr ? [{ customerId, purse, ...bill, orderDateStr }] : [];
  });
  const returned = backAtMaker(world, customerId)
    .filter(back => back.purse === purse)
    .map(({ documentNum: voucher, lines, since: orderDateStr }) => ({
      customerId,
      purse,
      businessTypeName: '退货入账',
      voucher,
      orderDateStr,
      amount: sum(lines.map(({ price, quantity }) => price * quantity)),
    }));
  const flow = [...bookedFor(world, customerId, purse), ...shipped, ...returned];
  return flow.sort((a, b) => b.orderDateStr.localeCompare(a.orderDateStr));
}

const holds = (world: World, order: Order) =>
  ['feeDue', 'placed', 'approved'].includes(stageOf(world, order));

/** The orders for which money is reserved. */
export const holding = (world: World, customerId: number, purse: string) =>
  ordersOf(world, customerId, purse).filter(order => holds(world, order));

export function balanceOf(world: World, customerId: number, purse: string) {
  const account = sum(flowOf(world, customerId, purse).map(({ amount }) => amount));
  const waiting = sum(holding(world, customerId, purse).map(costOf));
  return { account, waiting, free: toCents(account - waiting) };
}

/** Books money in or out; the account can't go below 0. */
export function book(world: World, booking: Omit<Booking, 'orderDateStr'>) {
  const { customerId, purse, amount } = booking;
  if (amount < 0 && balanceOf(world, customerId, purse).free + amount < 0)
    refuse(purse === feePurse ? '余额不足，请选择在线支付' : '账户余额不足!');
  world.bookings.push({ ...booking, orderDateStr: time(world) });
}

/** Cancelled or rejected. */
const isOff = ({ done }: Order) => !!(done.cancelled || done.rejected);

/** Pays the goods of an order, at a bank or from the dealer's account; then the order goes on. */
export function payOrder(world: World, order: Order, how: '在线支付' | '余额支付' = '在线支付') {
  if (order.paidOnline !== false) refuse('订单已支付，请勿重复支付');
  if (isOff(order)) refuse('订单已取消，无需支付');
  if (isOverdue(world, order)) refuse('订单已逾期取消');
  const { customerId, orgAndGroup: purse, code: voucher } = order;
  if (how === '余额支付' && customerId)
    book(world, {
      customerId,
      purse,
      voucher,
      amount: -costOf(order),
      businessTypeName: '订单支付',
    });
  order.paidOnline = true;
  setOut(world, order);
}

/** Returns the money for cancelled pieces to the account that paid them. */
export function refund(world: World, { code }: Order, amount: number) {
  const paid = world.bookings.find(({ voucher }) => voucher === code);
  if (paid && amount) book(world, { ...paid, amount, businessTypeName: '订单退款' });
}

/** Whether the delivery was cancelled. */
export const isVoid = ({ orders }: World, { orderId }: FeeDocument) => {
  const order = orders.find(({ id }) => id === orderId);
  return !!order && isOff(order);
};

/** The delivery fees of an ended order needn't be paid any more, and paid ones are returned. */
export function endFees(world: World, order: Order) {
  for (const { orderId, code, customerId, amount, paid } of world.fees) {
    if (orderId !== order.id) continue;
    settle(world, 'ServiceFeeReceipt', code);
    const back = { customerId, purse: feePurse, amount, voucher: code };
    if (paid?.how === '余额支付') book(world, { ...back, businessTypeName: '物流服务费退款' });
  }
}

/** Fees can be paid only once, and only in time. */
export function checkPayable(world: World, fees: FeeDocument[], invoiceType: unknown) {
  if (fees.some(fee => isVoid(world, fee))) refuse('订单已取消，无需支付服务费');
  if (fees.some(({ paid }) => paid)) refuse('服务费单据已支付，请勿重复支付');
  if (fees.some(fee => isLate(world, fee))) refuse('服务费单据已过期');
  const types = dictionary(14963960652).map(({ code }) => `${code}`);
  if (!types.includes(`${invoiceType}`)) refuse('请选择开票类型');
}

/** Pays fee documents together, from the balance or at a bank. */
export function payFees(
  world: World,
  fees: FeeDocument[],
  how: '余额支付' | '在线支付',
  invoiceType: unknown,
) {
  checkPayable(world, fees, invoiceType);
  const [first] = fees;
  const amount = sum(fees.map(fee => fee.amount));
  if (first && how === '余额支付')
    book(world, {
      customerId: first.customerId,
      purse: feePurse,
      amount: -amount,
      businessTypeName: '物流服务费',
      voucher: fees.map(({ code }) => code).join(','),
    });
  for (const fee of fees) {
    fee.paid = { at: time(world), how, invoiceType: `${invoiceType}` };
    settle(world, 'ServiceFeeReceipt', fee.code);
    const order = world.orders.find(({ id }) => id === fee.orderId);
    if (order) setOut(world, order);
  }
}
