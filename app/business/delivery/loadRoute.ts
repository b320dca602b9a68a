import axios from 'axios';
import { MainApiClient as api, ask } from '../../api';
import { mergeRequests } from '../../api/mergeRequests';
import { momentOf } from '../../components/dayOf';
import type { TimelineEntry } from '../../components/screen/Timeline';
import { HostConfig } from '../../core/HostConfig';
import { type ShippedPart, timelineEntry } from './shipping';

type Route = NonNullable<ShippedPart['route']>;

/**
 * The signature that the logistics' site requires. Its page and its data need it at the same time,
 * so they share one request.
 */
export const loadSignature = ({ order, system }: Route): Promise<string> =>
  mergeRequests(`route ${system} ${order}`, () =>
    ask(api.wuliu_signnd_GET, { content: order, systemSource: system }),
  );

interface Leg {
  status: string;
  message: string;
  operationTime: string | number;
}

/** Where a delivery has been, according to the logistics' site. */
export async function loadRoute(route: Route): Promise<TimelineEntry[]> {
  const sign = await loadSignature(route);
  const { data: answer } = await axios.get<{ data?: { routeInfos?: Leg[] } }>(
    `${HostConfig.routePageBase}/wxNewRoute/routeLegList`,
    { params: { orderNumber: route.order, sign, systemSource: route.system } },
  );
  return (answer.data?.routeInfos ?? []).map(({ status, message, operationTime }) =>
    timelineEntry(status, message, momentOf(operationTime)),
  );
}
