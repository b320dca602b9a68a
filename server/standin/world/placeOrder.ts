import { timeIn } from '../dates';
import { refuse } from '../kit';
import type { World } from './';
import { deliveryFee, isDirect } from './delivery';
import { addTodo, cancelNotices, markDone, sendNotice } from './messages';
import { balanceOf, cancelFees, refund } from './money';
import { type CartLine, type FeeDocument, type Order, type OrderLine, saleNum } from './orders';
import { findOrAddUser } from './potentialUsers';
import { agentPrice, checkRetailPrice, makerPrice, toCents } from './prices';
import { productOf } from './products';
import { continueOrder, stageOf } from './progress';
import { cashRebates, restoreRebates } from './rebates';
import { release } from './stock';

export const totalOf = (lines: { price: number; quantity: number }[]) =>
  toCents(lines.reduce((sum, { price, quantity }) => sum + price * quantity, 0));

/** Creates the fee document for a delivery to an end user, and returns its code. */
function chargeDelivery(world: World, order: Order) {
  const items = order.lines.map(({ productId, quantity }) => ({
    productId,
    quantity,
    fee: deliveryFee(productOf(world, productId), quantity),
  }));
  const amount = toCents(items.reduce((sum, { fee }) => sum + fee, 0));
  const customerId = order.customerId ?? order.sellerId;
  if (!isDirect(order.deliveryCode) || !amount || !customerId) return '';
  const code = `FWF${world.nextId()}`;
  const expires = timeIn(world, 2);
  world.fees.unshift({
    code,
    customerId,
    items,
    amount,
    expires,
    orderCode: order.code,
    orderId: order.id,
    created: order.created,
  });
  addTodo(world, customerId, {
    group: '102001',
    title: '服务费待支付',
    content: `订单${order.code}的物流服务费待支付，逾期将自动取消。`,
    until: expires,
    targetUrl: 'ServiceFeeReceipt',
    sourceId: code,
    sourceUrl: code,
    orderCode: order.code,
  });
  return code;
}

/** Creates another fee document, if a delivery has cost more than was paid. */
export function chargeMore(world: World, paidFee: FeeDocument, reason: string) {
  const items = paidFee.items.map(item => ({ ...item, fee: toCents(item.fee / 2) }));
  world.fees.push({
    ...paidFee,
    code: `FWF${world.nextId()}`,
    created: timeIn(world),
    expires: timeIn(world, 8760),
    items,
    amount: toCents(items.reduce((sum, { fee }) => sum + fee, 0)),
    added: { to: paidFee.code, reason },
    paid: undefined,
  });
}

type Line = Omit<OrderLine, 'id' | 'cancelled' | 'received' | 'returned'>;
export type NewOrder = Omit<
  Order,
  'id' | 'code' | 'lines' | 'total' | 'created' | 'done' | 'feeCode'
> & {
  lines: Line[];
};

export interface Terms {
  /** The cart lines that the order replaces. */
  cartLines?: CartLine[];
  /** Returns the price per piece under an offer, a project or an activity, instead of the usual price. */
  agreedPrice?(line: Line): number | undefined;
}

function check(world: World, order: NewOrder, agreedPrice: Terms['agreedPrice']) {
  if (!order.lines.length) refuse('请选择商品');
  for (const line of order.lines) {
    const product = productOf(world, line.productId);
    if (!Number.isInteger(line.quantity) || line.quantity < 1) refuse('购买数量不正确');
    const dealerPrice = order.sellerId ? agentPrice(product) : makerPrice(product, line.policyId);
    const price = agreedPrice?.(line) ?? (order.customerId ? dealerPrice : undefined);
    if (price === undefined) checkRetailPrice(product, line.price);
    else if (price !== line.price || price < 0)
      refuse(`【${product.model}】价格已变化，请重新下单`);
  }
  const { customerId, sellerId, orgAndGroup, paidOnline } = order;
  if (!customerId || sellerId || paidOnline !== undefined) return;
  if (totalOf(order.lines) > balanceOf(world, customerId, orgAndGroup).free)
    refuse('账户余额不足!');
}

const codePrefix = ({ customerId, sellerId }: NewOrder) =>
  customerId ? (sellerId ? 'PDCG' : 'BHO') : 'XSDD';

/** Subtracts an order from the maker's stock and policies; negative quantities undo this. */
function takeFromMaker(world: World, lines: Line[]) {
  for (const { productId, quantity, policyId } of lines) {
    const product = productOf(world, productId);
    product.stock = Math.max(0, product.stock - quantity);
    const policy = product.policies.find(policy => `${policy.id}` === policyId);
    if (!policy) continue;
    policy.canQuantity -= quantity;
    policy.remain += quantity;
  }
}

export function placeOrder(
  world: World,
  newOrder: NewOrder,
  { cartLines = [], agreedPrice }: Terms = {},
): Order {
  check(world, newOrder, agreedPrice);
  const id = world.nextId();
  const created = timeIn(world);
  const order: Order = {
    ...newOrder,
    id,
    code: `${codePrefix(newOrder)}${created.slice(2, 10).replace(/-/g, '')}${id}`,
    lines: newOrder.lines.map(line => ({
      ...line,
      id: world.nextId(),
      cancelled: 0,
      received: 0,
      returned: 0,
    })),
    total: totalOf(newOrder.lines),
    created,
    done: {},
    feeCode: '',
  };
  order.feeCode = chargeDelivery(world, order);
  world.orders.unshift(order);
  world.cart = world.cart.filter(line => !cartLines.includes(line));
  const { customerId, sellerId } = order;
  if (!sellerId) takeFromMaker(world, order.lines);
  if (order.setsOff && customerId) cashRebates(world, customerId, order);
  if (sellerId && customerId) {
    sendNotice(world, sellerId, {
      group: '101001',
      title: '分销订单待审核',
      content: `分销商提交了采购订单${order.code}，请尽快审核。`,
      targetUrl: 'salesOrderMessage',
      sourceId: `${id}`,
      orderCode: order.code,
    });
  }
  const dealer = customerId ?? sellerId;
  if (dealer && (!customerId || isDirect(order.deliveryCode)))
    findOrAddUser(world, {
      custInfoId: dealer,
      shopInfoId: order.storeId ?? 0,
      userName: order.contact,
      phone: order.phone,
      address: order.address,
      townCode: order.town,
      compassHouseTaskId: order.taskId,
    });
  continueOrder(world, order);
  return order;
}

/** Whether an order can be cancelled. Agents have reserved the goods of approved orders, and don't cancel them. */
export const canCancel = (world: World, order: Order) =>
  ['unpaid', 'feeDue', 'placed', ...(order.sellerId ? [] : ['approved'])].includes(
    stageOf(world, order),
  );

/** Cancels an order, or only some pieces of its lines. */
export function cancelOrder(world: World, order: Order, pieces?: Map<number, number>) {
  if (!canCancel(world, order)) refuse('订单已发货或已结束，不能取消');
  if (pieces && order.done.approved) refuse('已备货的订单只能整单取消');
  const cancelledLines = order.lines.map(line => {
    const remaining = line.quantity - line.cancelled;
    const quantity = pieces ? (pieces.get(line.id) ?? 0) : remaining;
    if (!Number.isInteger(quantity) || quantity < 0 || quantity > remaining)
      refuse('取消数量不正确');
    return { ...line, quantity: -quantity };
  });
  order.lines.forEach((line, index) => {
    line.cancelled -= cancelledLines[index]?.quantity ?? 0;
  });
  if (!order.sellerId) takeFromMaker(world, cancelledLines);
  refund(world, order, -totalOf(cancelledLines));
  if (order.lines.some(({ quantity, cancelled }) => quantity > cancelled)) return;
  order.done.cancelled = timeIn(world);
  cancelFees(world, order);
  restoreRebates(world, order);
  release(world, saleNum(order));
  for (const coupon of world.coupons) if (coupon.usedFor === order.id) coupon.usedFor = undefined;
  markDone(world, 'salesOrderMessage', order.id);
  cancelNotices(world, order.id);
}
