import dayjs from 'dayjs';
import { terminal } from '../../api';
import type { RouteValidity } from '../../api/records/orderForms';
import { momentOf } from '../../components/dayOf';
import type { Order } from './order';

type RoutedOrder = Pick<Order, 'consignor' | 'method' | 'regions' | 'chosen'>;

/** How a kind of order requests its arrival date. */
export interface ArrivalTerms {
  /** Name of the field that contains the sender. */
  consignor: 'goodsType' | 'consignorAddressCode';
  /** The request's `type` for deliveries to end users, and to warehouses. */
  toUser: string;
  toWarehouse: string;
}

/** The request for the arrival date; undefined until everything that it needs is known. */
export function arrivalRequest(order: RoutedOrder, terms: ArrivalTerms) {
  const { consignor, method, regions, chosen } = order;
  if (!consignor || !method || method.arrival === 'never') return undefined;
  if (method.arrival === 'county' && !chosen.address?.consigneeAddressCounty) return undefined;
  if (method.arrival === 'town' && !regions.town) return undefined;
  const destination = method.toUser
    ? {
        consigneeAddressProvince: regions.province?.key,
        consigneeAddressCity: regions.city?.key,
        consigneeAddressCounty: regions.district?.key,
      }
    : chosen.address;
  return {
    type: method.endUser ? terms.toUser : terms.toWarehouse,
    address: [{ ...destination, sign: '1', [terms.consignor]: consignor }],
  };
}

/** Orders that are placed before this time leave on the same day. */
const usualCutOff = '17:00';
const asDay = (day: dayjs.Dayjs) => day.format('M月DD号');

/**
 * Today's deadline for orders, and the day of arrival. Both are estimates if the back end doesn't
 * know the route.
 */
export function readArrival({ code, address: [route] = [] }: RouteValidity, now = dayjs()) {
  const { detailCode, cutOffTime = usualCutOff, estimatedArrivalTime } = route ?? {};
  if (`${code}` === '200' && detailCode === 'Y' && estimatedArrivalTime)
    return { until: cutOffTime, day: asDay(dayjs(estimatedArrivalTime)) };
  return { until: usualCutOff, day: asDay(now.add(2, 'day')) };
}

export const loadArrival = async (request: ReturnType<typeof arrivalRequest>) =>
  readArrival(
    await terminal('queryRouteValidity', {
      ...request,
      queryTime: momentOf(Date.now()),
      source: 'DMS',
    }),
  );
