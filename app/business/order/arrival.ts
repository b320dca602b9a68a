import dayjs from 'dayjs';
import { terminal } from '../../api';
import type { RouteValidity } from '../../api/records/orderForms';
import { momentOf } from '../../components/dayOf';
import type { Order } from './order';

type RoutedOrder = Pick<Order, 'consignor' | 'method' | 'regions' | 'chosen'>;

/** How a kind of order asks the carrier. */
export interface ArrivalTerms {
  /** The field that names who sends it off. */
  consignor: 'goodsType' | 'consignorAddressCode';
  toUser: string;
  toWarehouse: string;
}

/** The question to the carrier; undefined until all that it needs is known. */
export function routeOf(order: RoutedOrder, terms: ArrivalTerms) {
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

/** Until then an order leaves on the same day. */
const usual = '17:00';
const asDay = (day: dayjs.Dayjs) => day.format('M月DD号');

/** Until when to order today, and when it then arrives; a usual time where the route isn't known. */
export function arrivalIn({ code, address: [route] = [] }: RouteValidity, now = dayjs()) {
  const { detailCode, cutOffTime = usual, estimatedArrivalTime } = route ?? {};
  if (`${code}` === '200' && detailCode === 'Y' && estimatedArrivalTime)
    return { until: cutOffTime, day: asDay(dayjs(estimatedArrivalTime)) };
  return { until: usual, day: asDay(now.add(2, 'day')) };
}

export const askArrival = async (route: ReturnType<typeof routeOf>) =>
  arrivalIn(
    await terminal('queryRouteValidity', {
      ...route,
      queryTime: momentOf(Date.now()),
      source: 'DMS',
    }),
  );
