import { time } from '../dates';
import { refuse } from '../kit';
import type { World } from './';
import { assign, recall, settle, tell } from './messages';
import { balanceOf, endFees, refund } from './money';
import { type CartLine, type FeeDocument, type Order, type OrderLine, saleNum } from './orders';
import { meet } from './potentialUsers';
import { productOf } from './products';
import { setOut, stageOf } from './progress';
import { cashRebates, restoreRebates } from './rebates';
import { release } from './stock';
import { agentPrice, checkRetailPrice, deliveryFee, isDirect, makerPrice, toCents } from './trade';

/** The total price of some lines. */
export const totalOf = (lines: { price: number; quantity: number }[]) =>
  toCents(lines.reduce((sum, { price, quantity }) => sum + price * quantity, 0));

/** Charges the delivery to an end user's address. */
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
  const expires = time(world, 2);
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
  assign(world, customerId, {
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

/** Charges the rest, if a delivery has cost more than was paid for it. */
export function chargeMore(world: World, paid: FeeDocument, reason: string) {
  const items = paid.items.map(item => ({ ...item, fee: toCents(item.fee / 2) }));
  world.fees.push({
    ...paid,
    code: `FWF${world.nextId()}`,
    created: time(world),
    expires: time(world, 8760),
    items,
    amount: toCents(items.reduce((sum, { fee }) => sum + fee, 0)),
    added: { to: paid.code, reason },
    paid: undefined,
  });
}

type Line = Omit<OrderLine, 'id' | 'cancelled' | 'received' | 'returned'>;
export type Placed = Omit<
  Order,
  'id' | 'code' | 'lines' | 'total' | 'created' | 'done' | 'feeCode'
> & {
  lines: Line[];
};

export interface Terms {
  /** The cart lines that it removes. */
  used?: CartLine[];
  /** The price for one piece under an offer, a project or an activity, instead of the usual one. */
  agreed?(line: Line): number | undefined;
}

function check(world: World, order: Placed, agreed: Terms['agreed']) {
  if (!order.lines.length) refuse('请选择商品');
  for (const line of order.lines) {
    const product = productOf(world, line.productId);
    if (!Number.isInteger(line.quantity) || line.quantity < 1) refuse('购买数量不正确');
    const ofDealer = order.sellerId ? agentPrice(product) : makerPrice(product, line.policyId);
    const price = agreed?.(line) ?? (order.customerId ? ofDealer : undefined);
    if (price === undefined) checkRetailPrice(product, line.price);
    else if (price !== line.price || price < 0)
      refuse(`【${product.model}】价格已变化，请重新下单`);
  }
  const { customerId, sellerId, orgAndGroup, paidOnline } = order;
  if (!customerId || sellerId || paidOnline !== undefined) return;
  if (totalOf(order.lines) > balanceOf(world, customerId, orgAndGroup).free)
    refuse('账户余额不足!');
}

const prefix = ({ customerId, sellerId }: Placed) =>
  customerId ? (sellerId ? 'QDCG' : 'BHO') : 'XSDD';

/** Takes an order from the maker's stock and policies, or gives back what was cancelled. */
function useUp(world: World, lines: Line[]) {
  for (const { productId, quantity, policyId } of lines) {
    const product = productOf(world, productId);
    product.stock = Math.max(0, product.stock - quantity);
    const policy = product.policies.find(known => `${known.id}` === policyId);
    if (!policy) continue;
    policy.canQuantity -= quantity;
    policy.remain += quantity;
  }
}

/** Places any order, for every buyer and seller. */
export function place(world: World, placed: Placed, { used = [], agreed }: Terms = {}): Order {
  check(world, placed, agreed);
  const id = world.nextId();
  const created = time(world);
  const order: Order = {
    ...placed,
    id,
    code: `${prefix(placed)}${created.slice(2, 10).replace(/-/g, '')}${id}`,
    lines: placed.lines.map(line => ({
      ...line,
      id: world.nextId(),
      cancelled: 0,
      received: 0,
      returned: 0,
    })),
    total: totalOf(placed.lines),
    created,
    done: {},
    feeCode: '',
  };
  order.feeCode = chargeDelivery(world, order);
  world.orders.unshift(order);
  world.cart = world.cart.filter(line => !used.includes(line));
  const { customerId, sellerId } = order;
  if (!sellerId) useUp(world, order.lines);
  if (order.setsOff && customerId) cashRebates(world, customerId, order);
  if (sellerId && customerId) {
    tell(world, sellerId, {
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
    meet(world, {
      custInfoId: dealer,
      shopInfoId: order.storeId ?? 0,
      userName: order.contact,
      phone: order.phone,
      address: order.address,
      townCode: order.town,
      compassHouseTaskId: order.taskId,
    });
  setOut(world, order);
  return order;
}

/** Approved orders can only be cancelled at the maker: an agent has collected the goods already. */
export const canCancel = (world: World, order: Order) =>
  ['unpaid', 'feeDue', 'placed', ...(order.sellerId ? [] : ['approved'])].includes(
    stageOf(world, order),
  );

/** Cancels pieces of an order: all, or some of each line. */
export function cancel(world: World, order: Order, pieces?: Map<number, number>) {
  if (!canCancel(world, order)) refuse('订单已发货或已结束，不能取消');
  if (pieces && order.done.approved) refuse('已备货的订单只能整单取消');
  const gone = order.lines.map(line => {
    const left = line.quantity - line.cancelled;
    const quantity = pieces ? (pieces.get(line.id) ?? 0) : left;
    if (!Number.isInteger(quantity) || quantity < 0 || quantity > left) refuse('取消数量不正确');
    return { ...line, quantity: -quantity };
  });
  order.lines.forEach((line, index) => {
    line.cancelled -= gone[index]?.quantity ?? 0;
  });
  if (!order.sellerId) useUp(world, gone);
  refund(world, order, -totalOf(gone));
  if (order.lines.some(({ quantity, cancelled }) => quantity > cancelled)) return;
  order.done.cancelled = time(world);
  endFees(world, order);
  restoreRebates(world, order);
  release(world, saleNum(order));
  for (const coupon of world.coupons) if (coupon.usedFor === order.id) coupon.usedFor = undefined;
  settle(world, 'salesOrderMessage', order.id);
  recall(world, order.id);
}
