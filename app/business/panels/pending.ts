import { MainApiClient as api, ask, dms } from '../../api';
import { verifyExtent } from '../../core/CommonUtils';
import { Toast } from '../../core/kit';
import type { Target } from '../../core/NavigationService';

export interface Pending extends Target {
  name: string;
  /** Not counted yet. */
  count?: number;
}

interface Source extends Omit<Pending, 'count'> {
  /** The count's name in the answer of the gateway, or of the message counts. */
  key: string;
  /** Sub-accounts see it whatever their menu holds. */
  everybody?: boolean;
}

const work: Source[] = [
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
  { name: '问卷', key: 'questionNum', route: 'Survey' },
  { name: '公告', key: 'noticeNum', route: 'AnnouncementlistNew', everybody: true },
  { name: '待办', key: 'taskNum', route: 'InHandList', everybody: true },
  { name: '通知', key: 'msgNum', route: 'Notification', everybody: true },
];

type Counts = Record<string, unknown>;

/** What waits for an account: a main account's whole list, of others what their menu leads to. */
export function pendingOf(counts: Counts | undefined, accountType?: string): Pending[] {
  const allowed = ({ route, params, everybody }: Source) =>
    accountType === 'main' ||
    everybody ||
    verifyExtent({ url: params ? `${route}?type=${params.type}` : route });
  return work.filter(allowed).map(({ name, key, route, params }) => ({
    name,
    route,
    params: params ?? { type: null },
    count: counts && (Number(counts[key]) || 0),
  }));
}

const modules = 'cgrk,ddsh,xsck,return_wait_outbound,return_wait_inbound';
/** The gateway doesn't know dealers without a stock of their own, which is no failure. */
const unknownDealer = '9401';

/** How much waits in each of these parts of the dealer's business. */
export async function moduleCounts(module: string): Promise<Counts> {
  const told = { ok: () => true };
  const { code, msg, data } = await dms('getSuperscriptModuleCount', { module }, told);
  if (Number(code) === 0) return data ?? {};
  if (String(code) !== unknownDealer) Toast.fail(msg);
  return {};
}

export async function loadPending(accountType?: string): Promise<Pending[]> {
  const [stock, messages] = await Promise.all([
    moduleCounts(modules),
    ask(api.priceMessage_getUnTreatNumnd_GET, {}, { pick: '' }),
  ]);
  return pendingOf({ ...messages, ...stock }, accountType);
}
