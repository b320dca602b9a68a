import dayjs from 'dayjs';
import { useRef } from 'react';
import { money } from '../../components/screen/figures';
import { useAnswer } from '../../core/frames/useAnswer';
import { askArrival, type routeOf } from './arrival';
import { askFee, earliestDay, feeOf, type feeQuestion } from './fee';
import type { OrderLine } from './order';

const asKey = (question?: object) => question && JSON.stringify(question);

/**
 * When a delivery arrives, and what it costs if it is charged separately. Without a route, or a charge,
 * the back end isn't asked about it.
 */
export function useDelivery(
  route: ReturnType<typeof routeOf>,
  charge: ReturnType<typeof feeQuestion>,
) {
  const arrival = useAnswer(asKey(route), () => askArrival(route));
  // Tomorrow the first possible day is another one.
  const fee = useAnswer(charge && `${dayjs().format('DD')} ${asKey(charge)}`, () => askFee(charge));
  // It stands until another is known: a day that was picked would go with it.
  const firstDay = useRef('');
  if (!fee.loading) firstDay.current = charge ? earliestDay(fee.value) : '';
  const unknown = fee.failure ? '--' : fee.loading ? '计算中' : undefined;
  return {
    arrival: arrival.value,
    charged: !!charge,
    fee,
    /** On which it can come. */
    firstDay: firstDay.current,
    total: unknown ?? `￥${money(fee.value?.totalAmount)}`,
    /** What it costs for one line; a text while it isn't known. */
    feeFor: (line: OrderLine) => (charge ? (unknown ?? feeOf(fee.value, line)) : undefined),
  };
}

export type DeliveryInfo = ReturnType<typeof useDelivery>;
