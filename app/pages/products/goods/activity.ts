import dayjs from 'dayjs';
import type { GoodsActivity } from '../../../api/records/products';
import { toNumber } from '../../../components/screen/figures';
import { ShownError } from '../../../core/ShownError';
import { two } from './clock';

type Times = Pick<GoodsActivity['status'], 'startDate' | 'endDate'>;

const second = 1000;

/** Where an activity stands, and how many seconds remain until it begins or ends. */
export function phaseOf({ startDate, endDate }: Times, now = Date.now()) {
  const [start, end] = [dayjs(startDate).valueOf(), dayjs(endDate).valueOf()];
  const phase = now < start ? 'before' : now < end ? 'running' : 'over';
  return { phase, left: Math.floor(((phase === 'before' ? start : end) - now) / second) } as const;
}

/** "3天 04:05:06" */
export function countdown(left: number) {
  const [days, hours] = [Math.floor(left / 86_400), Math.floor(left / 3600) % 24];
  const clock = [hours, Math.floor(left / 60) % 60, left % 60].map(two).join(':');
  return days ? `${days}天 ${clock}` : clock;
}

export const isSnapUp = ({ detail }: GoodsActivity) => detail.activityType === '抢购';

/** As many as the activity's list offers where no limit is set for one dealer. */
const usual = 99;

/** How many this dealer can still take part with. */
export function roomIn({ status }: GoodsActivity) {
  const left = (status.qty ?? Number.POSITIVE_INFINITY) - toNumber(status.purchaseQty);
  const allowed = (status.purchaseLimitQty ?? usual) - toNumber(status.custPurchaseQty);
  return { left, allowed, most: Math.min(left, allowed) };
}

/** The quantity as it counts: never below the activity's smallest. */
export const quantityIn = ({ detail }: GoodsActivity, quantity: number) =>
  Math.max(quantity, Number(detail.purchaseMinLimitQty) || 1);

/** Refuses a subscription that the activity has no room for. */
export function checkRoom(activity: GoodsActivity, quantity: number) {
  const { left, allowed, most } = roomIn(activity);
  if (left < quantity) throw new ShownError('购买数量超过剩余数量');
  if (allowed < quantity) throw new ShownError('购买数量超过限购数量');
  if (most < Number(activity.detail.purchaseMinLimitQty))
    throw new ShownError('最小购买数量大于可购买数量!');
}
