import { MainApiClient as api, ask, dms } from '../../api';
import { toastFailure } from '../../components/refusals';
import { verifyExtent } from '../../core/CommonUtils';
import type { Target } from '../../core/NavigationService';

export interface Pending extends Target {
  name: string;
  /** Missing until it is loaded. */
  count?: number;
}

interface Source extends Omit<Pending, 'count'> {
  /** Name of the count in the answer. */
  key: string;
  message?: boolean;
  /** Also shown to accounts whose menu doesn't contain the entry. */
  everybody?: boolean;
}

const sources: Source[] = [
  { name: '待审核', key: 'ddsh', route: 'Orderreview' },
  { name: '待出库', key: 'xsck', route: 'SalesDelivery' },
  { name: '待入库', key: 'cgrk', route: 'PurchaseShop' },
  { name: '退货待出库', key: 'return_wait_outbound', route: 'PurchaseReturn' },
  {
    name: '退货待入库',
    key: 'return_wait_inbound',
    route: 'NewChannelProReturn',
    params: { type: 'home' },
  },
  { name: '问卷', key: 'questionNum', message: true, route: 'Survey' },
  { name: '公告', key: 'noticeNum', route: 'AnnouncementlistNew', message: true, everybody: true },
  { name: '待办', key: 'taskNum', route: 'InHandList', message: true, everybody: true },
  { name: '通知', key: 'msgNum', route: 'Notification', message: true, everybody: true },
];

type Counts = Record<string, unknown>;

/**
 * The pending tasks of an account. Main accounts see all of them; others those of their menu, and
 * announcements, to-dos and notices.
 */
export function pendingOf(
  { modules, messages }: { modules?: Counts; messages?: Counts },
  accountType?: string,
): Pending[] {
  const isAllowed = ({ route, params, everybody }: Source) =>
    accountType === 'main' ||
    everybody ||
    verifyExtent({ url: params ? `${route}?type=${params.type}` : route });
  return sources.filter(isAllowed).map(({ name, key, message, route, params }) => {
    const counts = message ? messages : modules;
    return {
      name,
      route,
      params: params ?? { type: null },
      count: counts && (Number(counts[key]) || 0),
    };
  });
}

/**
 * The gateway's code for dealers without a stock of their own. They have no counts, which is no
 * error.
 */
const unknownDealer = '9401';

/** The numbers of pending documents in the given modules, which are separated by commas. */
export async function moduleCounts(module: string): Promise<Counts> {
  const options = { ok: [0, unknownDealer] };
  const { data } = await toastFailure(dms('getSuperscriptModuleCount', { module }, options));
  return data ?? {};
}

export const stockCounts = () =>
  moduleCounts('cgrk,ddsh,xsck,return_wait_outbound,return_wait_inbound');

export const messageCounts = async (): Promise<Counts> => ({
  ...(await ask(api.priceMessage_getUnTreatNumnd_GET)),
});
