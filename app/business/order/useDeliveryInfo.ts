import dayjs from 'dayjs';
import { useRef } from 'react';
import { money } from '../../components/screen/figures';
import { useAnswer } from '../../core/frames/useAnswer';
import { type arrivalRequest, loadArrival } from './arrival';
import { earliestDay, feeOfLine, type feeRequest, loadFee } from './deliveryFee';
import type { OrderLine } from './order';

const asKey = (question?: object) => question && JSON.stringify(question);

/**
 * When a delivery arrives, and its fee if it is charged separately. `route` and `charge` are the
 * requests; what has no request isn't loaded.
 */
export function useDeliveryInfo(
  route: ReturnType<typeof arrivalRequest>,
  charge: ReturnType<typeof feeRequest>,
) {
  const arrival = useAnswer(asKey(route), () => loadArrival(route));
  // The key contains today's date, because the first possible day changes overnight.
  const fee = useAnswer(charge && `${dayjs().format('DD')} ${asKey(charge)}`, () =>
    loadFee(charge),
  );
  // Stays until a new day is loaded: another value would reset the day that the user picked.
  const firstDay = useRef('');
  if (!fee.loading) firstDay.current = charge ? earliestDay(fee.value) : '';
  const placeholder = fee.failure ? '--' : fee.loading ? '计算中' : undefined;
  return {
    arrival: arrival.value,
    charged: !!charge,
    fee,
    firstDay: firstDay.current,
    total: placeholder ?? `￥${money(fee.value?.totalAmount)}`,
    /** The delivery fee of one line; a text while it isn't known. */
    feeFor: (line: OrderLine) => (charge ? (placeholder ?? feeOfLine(fee.value, line)) : undefined),
  };
}

export type DeliveryInfo = ReturnType<typeof useDeliveryInfo>;
