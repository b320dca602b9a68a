import { after, hoursSince, time } from '../dates';
import type { World } from './';
import { tell } from './messages';
import { isLate, isOverdue, type Order, saleNum } from './orders';

/** Hours from an order's placing until the maker has done each step. */
const maker = { approved: 2, shipped: 24, signed: 72 };

/** Hours until a dealer's delivery reaches the end user. */
const toUsers = 24;

type Step = keyof typeof maker;

/** Why an order can't go on. */
function heldUp(world: World, order: Order) {
  if (order.done.cancelled) return 'cancelled';
  if (order.done.rejected) return 'rejected';
  if (order.paidOnline === false) return isOverdue(world, order) ? 'cancelled' : 'unpaid';
  const fee = order.feeCode && world.fees.find(({ code }) => code === order.feeCode);
  if (!fee || fee.paid) return undefined;
  return isLate(world, fee) ? 'cancelled' : 'feeDue';
}

/** When a step is due that happens by itself: the moment from which its hours count. */
function expected({ customerId, sellerId, created, done }: Order, step: Step) {
  if (!sellerId) return { since: created, hours: maker[step] };
  return step === 'signed' && !customerId && done.shipped
    ? { since: done.shipped, hours: toUsers }
    : undefined;
}

export function hasReached(world: World, order: Order, step: Step) {
  if (order.done[step] || order.done.signed) return true;
  const next = expected(order, step);
  return !!next && hoursSince(world, next.since) >= next.hours && !heldUp(world, order);
}

/** When an order reached a step; undefined if it hasn't yet. */
export function reached(world: World, order: Order, step: Step): string | undefined {
  const next = expected(order, step);
  if (!hasReached(world, order, step)) return undefined;
  return order.done[step] ?? (next && after(next.since, next.hours));
}

export function stageOf(world: World, order: Order) {
  const held = heldUp(world, order);
  if (held) return held;
  const steps = ['signed', 'shipped', 'approved'] as const;
  return steps.find(step => hasReached(world, order, step)) ?? 'placed';
}

type Stage = ReturnType<typeof stageOf>;

type Word = [code: string, name: string];

/** The names of each status: at the maker's back end, and at the gateway for buyer and seller. */
export const words: Record<Stage, Record<'maker' | 'purchase' | 'sale', Word>> = {
  unpaid: {
    maker: ['NOPAY', '待付款'],
    purchase: ['unpay', '待付款'],
    sale: ['unpay', '待付款'],
  },
  feeDue: {
    maker: ['UNPAYSERVICEFEE', '待支付服务费'],
    purchase: ['unpay_delivery', '待支付服务费'],
    sale: ['unpay_delivery', '待支付服务费'],
  },
  placed: {
    maker: ['UNCHKED', '待审核'],
    purchase: ['submitted', '待代理商审核'],
    sale: ['submitted', '已提交'],
  },
  approved: {
    maker: ['AUDITED', '待发货'],
    purchase: ['examined', '待发货'],
    sale: ['examined', '待发货'],
  },
  shipped: {
    maker: ['PARTCHECKED', '发货中'],
    purchase: ['finished', '待收货'],
    sale: ['intransit', '配送中'],
  },
  signed: {
    maker: ['CHECKED', '已完成'],
    purchase: ['operated', '已完成'],
    sale: ['finished', '已完成'],
  },
  rejected: {
    maker: ['REJECT', '已驳回'],
    purchase: ['disagreed', '已驳回'],
    sale: ['disagreed', '已驳回'],
  },
  cancelled: {
    maker: ['CANCEL', '已取消'],
    purchase: ['freeze', '已取消'],
    sale: ['freeze', '已取消'],
  },
};

/** The stations of a delivery: hours since the maker's approval, or since the dealer sent it. */
const way = [
  ['LOGISTICS_TAKE_ORDER', 'CREATE_SUCCESS', '物流接单', 4, 0],
  ['DISPATCH_CAR', 'CONFIRM_SHIPMENT', '调度配车', 20, 2],
  ['DELIVERY_OUT', 'ORDER_ONROAD', '发运出库', 24, 4],
] as const;

/** The stations that the goods have passed, the newest first, with both back ends' codes. */
export function trackOf(world: World, order: Order) {
  const since = order.sellerId ? order.done.shipped : order.created;
  const signed = reached(world, order, 'signed');
  const stations = way.flatMap(([statusCode, orderStatus, statusName, byMaker, byDealer]) => {
    const hours = order.sellerId ? byDealer : byMaker;
    return since && hoursSince(world, since) >= hours && !heldUp(world, order)
      ? [{ statusCode, orderStatus, statusName, statusDate: after(since, hours) }]
      : [];
  });
  const end = { statusCode: 'CHECKED', orderStatus: 'SIGNED', statusName: '客户签收' };
  return [...(signed ? [{ ...end, statusDate: signed }] : []), ...stations.reverse()];
}

/** Called when an order can go on: its goods stay reserved, and the maker's notice is planned. */
export function setOut(world: World, order: Order) {
  if (heldUp(world, order)) return;
  for (const promised of world.reservations)
    if (promised.documentNum === saleNum(order)) promised.until = undefined;
  if (!order.customerId || order.sellerId) return;
  tell(world, order.customerId, {
    group: '101001',
    title: '订单已发货',
    content: `您的采购订单${order.code}已由澜岳物流发出，请注意查收。`,
    date: time(world, maker.shipped),
    targetUrl: 'orderStatusChange',
    sourceId: `${order.id}`,
    orderCode: order.code,
  });
}
