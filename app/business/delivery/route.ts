import axios from 'axios';
import { MainApiClient as api, ask } from '../../api';
import { mergeRequests } from '../../api/mergeRequests';
import { momentOf } from '../../components/dayOf';
import type { TimelineEntry } from '../../components/screen/Timeline';
import { HostConfig } from '../../core/HostConfig';
import { type SentPart, station } from './shipping';

type Route = NonNullable<SentPart['route']>;

/** With it the logistics' own site tells about a delivery; its page and its figures ask at once. */
export const signatureFor = ({ order, system }: Route): Promise<string> =>
  mergeRequests(`route ${system} ${order}`, () =>
    ask(api.wuliu_signnd_GET, { content: order, systemSource: system }),
  );

interface Leg {
  status: string;
  message: string;
  operationTime: string | number;
}

/** Where a delivery has been, as the logistics' own site tells it. */
export async function legsOf(route: Route): Promise<TimelineEntry[]> {
  const sign = await signatureFor(route);
  const { data: answer } = await axios.get<{ data?: { routeInfos?: Leg[] } }>(
    `${HostConfig.routePageBase}/wxNewRoute/routeLegList`,
    { params: { orderNumber: route.order, sign, systemSource: route.system } },
  );
  return (answer.data?.routeInfos ?? []).map(({ status, message, operationTime }) =>
    station(status, message, momentOf(operationTime)),
  );
}
