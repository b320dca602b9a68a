import dayjs from 'dayjs';
import type { GoodsActivity } from '../../../api/records/products';
import { toNumber } from '../../../components/screen/figures';
import { ShownError } from '../../../core/ShownError';
import { twoDigits } from './videoTime';

type Times = Pick<GoodsActivity['status'], 'startDate' | 'endDate'>;

const second = 1000;

/** An activity's phase, and the seconds until it begins or ends. */
export function phaseOf({ startDate, endDate }: Times, now = Date.now()) {
  const [start, end] = [dayjs(startDate).valueOf(), dayjs(endDate).valueOf()];
  const phase = now < start ? 'before' : now < end ? 'running' : 'over';
  return { phase, left: Math.floor(((phase === 'before' ? start : end) - now) / second) } as const;
}

/** "3天 04:05:06" */
export function countdown(secondsLeft: number) {
  const [days, hours] = [Math.floor(secondsLeft / 86_400), Math.floor(secondsLeft / 3600) % 24];
  const clock = [hours, Math.floor(secondsLeft / 60) % 60, secondsLeft % 60]
    .map(twoDigits)
    .join(':');
  return days ? `${days}天 ${clock}` : clock;
}

export const isSnapUp = ({ detail }: GoodsActivity) => detail.activityType === '抢购';

/** Limit for one dealer if the activity sets none. The activity's list has the same default. */
const defaultLimit = 99;

/** Pieces left in the activity (`left`) and for this dealer (`allowed`), and the smaller of both. */
export function remainingIn({ status }: GoodsActivity) {
  const left = (status.qty ?? Number.POSITIVE_INFINITY) - toNumber(status.purchaseQty);
  const allowed = (status.purchaseLimitQty ?? defaultLimit) - toNumber(status.custPurchaseQty);
  return { left, allowed, max: Math.min(left, allowed) };
}

/** Raises the quantity to the activity's minimum. */
export const raiseToMinimum = ({ detail }: GoodsActivity, quantity: number) =>
  Math.max(quantity, Number(detail.purchaseMinLimitQty) || 1);

/** Throws if the quantity exceeds a limit of the activity. */
export function checkLimits(activity: GoodsActivity, quantity: number) {
  const { left, allowed, max } = remainingIn(activity);
  if (left < quantity) throw new ShownError('购买数量超过剩余数量');
  if (allowed < quantity) throw new ShownError('购买数量超过限购数量');
  if (max < Number(activity.detail.purchaseMinLimitQty))
    throw new ShownError('最小购买数量大于可购买数量!');
}
