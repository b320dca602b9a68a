import { hoursAfter, hoursSince, timeIn } from '../dates';
import type { World } from './';
import { sendNotice } from './messages';
import { isFeeOverdue, isPaymentOverdue, type Order, saleNum } from './orders';

/** Hours after which the maker has done each step of an order. */
const makerHours = { approved: 2, shipped: 24, signed: 72 };

/** Hours that a dealer's delivery to an end user takes. */
const deliveryHours = 24;

type Step = keyof typeof makerHours;

/** The stage of an order that can't continue: cancelled, rejected or unpaid. */
function blockingStage(world: World, order: Order) {
  if (order.done.cancelled) return 'cancelled';
  if (order.done.rejected) return 'rejected';
  if (order.paidOnline === false) return isPaymentOverdue(world, order) ? 'cancelled' : 'unpaid';
  const fee = order.feeCode && world.fees.find(({ code }) => code === order.feeCode);
  if (!fee || fee.paid) return undefined;
  return isFeeOverdue(world, fee) ? 'cancelled' : 'feeDue';
}

/** For steps that happen by themselves: the number of hours until then, and the time from which they count. */
function automaticStep({ customerId, sellerId, created, done }: Order, step: Step) {
  if (!sellerId) return { since: created, hours: makerHours[step] };
  return step === 'signed' && !customerId && done.shipped
    ? { since: done.shipped, hours: deliveryHours }
    : undefined;
}

export function hasReached(world: World, order: Order, step: Step) {
  if (order.done[step] || order.done.signed) return true;
  const automatic = automaticStep(order, step);
  return (
    !!automatic &&
    hoursSince(world, automatic.since) >= automatic.hours &&
    !blockingStage(world, order)
  );
}

/** The time at which an order has reached a step; undefined if it hasn't yet. */
export function reachedAt(world: World, order: Order, step: Step): string | undefined {
  const next = automaticStep(order, step);
  if (!hasReached(world, order, step)) return undefined;
  return order.done[step] ?? (next && hoursAfter(next.since, next.hours));
}

export function stageOf(world: World, order: Order) {
  const blocked = blockingStage(world, order);
  if (blocked) return blocked;
  const steps = ['signed', 'shipped', 'approved'] as const;
  return steps.find(step => hasReached(world, order, step)) ?? 'placed';
}

type Stage = ReturnType<typeof stageOf>;

type Status = [code: string, name: string];

/** The code and name of each stage: in the maker's back end, and in the gateway for the buyer and the seller. */
export const statusesOf: Record<Stage, Record<'maker' | 'purchase' | 'sale', Status>> = {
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

/** The stations of a delivery, with hours since the order (from the maker) or since the shipment (from a dealer). */
const stations = [
  ['LOGISTICS_TAKE_ORDER', 'CREATE_SUCCESS', '物流接单', 4, 0],
  ['DISPATCH_CAR', 'CONFIRM_SHIPMENT', '调度配车', 20, 2],
  ['DELIVERY_OUT', 'ORDER_ONROAD', '发运出库', 24, 4],
] as const;

/** The stations that the goods have passed, the newest first, with the codes of both back ends. */
export function trackOf(world: World, order: Order) {
  const since = order.sellerId ? order.done.shipped : order.created;
  const signedAt = reachedAt(world, order, 'signed');
  const passedStations = stations.flatMap(
    ([statusCode, orderStatus, statusName, byMaker, byDealer]) => {
      const hours = order.sellerId ? byDealer : byMaker;
      return since && hoursSince(world, since) >= hours && !blockingStage(world, order)
        ? [{ statusCode, orderStatus, statusName, statusDate: hoursAfter(since, hours) }]
        : [];
    },
  );
  const end = { statusCode: 'CHECKED', orderStatus: 'SIGNED', statusName: '客户签收' };
  return [...(signedAt ? [{ ...end, statusDate: signedAt }] : []), ...passedStations.reverse()];
}

/** Called when nothing blocks an order any more: keeps its goods reserved, and plans the maker's notice. */
export function continueOrder(world: World, order: Order) {
  if (blockingStage(world, order)) return;
  for (const reservation of world.reservations)
    if (reservation.documentNum === saleNum(order)) reservation.until = undefined;
  if (!order.customerId || order.sellerId) return;
  sendNotice(world, order.customerId, {
    group: '101001',
    title: '订单已发货',
    content: `您的采购订单${order.code}已由澜岳物流发出，请注意查收。`,
    date: timeIn(world, makerHours.shipped),
    targetUrl: 'orderStatusChange',
    sourceId: `${order.id}`,
    orderCode: order.code,
  });
}
