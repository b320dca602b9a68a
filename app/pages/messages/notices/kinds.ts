/*
 * Maps the `targetUrl` of a notice to the page it opens, and builds the single action that goes
 * there. An entry of `kinds` gives the target, either directly or after asking the back end about
 * the order, and may change the label and the moment of marking as read. `noticeActions` finds the
 * entry, lets `followMessage` open the target and marks the notice. Without a target
 * `followMessage` throws, so a notice that is marked after opening stays unread.
 */
import { MainApiClient as api, ask, dms } from '../../../api';
import type { Notice } from '../../../api/records/messages';
import { makerOrderPage } from '../../../business/order/links';
import { type Action, followMessage, type MessageTarget, toPage } from '../../../ComponentLibrary';
import { isOpenMessage, sourceOf } from '../message';

/** How the notices of one type are opened. */
interface NoticeKind {
  label?: (notice: Notice) => string;
  /** Returns undefined if there is nothing to open. */
  open: (notice: Notice) => MessageTarget | Promise<MessageTarget>;
  /** When the notice is marked as read. Default: after its page was opened. */
  read?: 'atOnce' | 'never';
}

const sourceParams = ({ sourceId }: Notice) => ({ id: sourceId });

async function purchaseTarget({ sourceId }: Notice) {
  // A missing `list` becomes an empty array, which leaves `order` and thus the target undefined.
  const [order] = await ask(
    api.fast_userReport_orderTypend_GET,
    { orderId: sourceId },
    { pick: ({ list }) => list ?? [] },
  );
  return order && makerOrderPage({ id: sourceId, orderType: order.orderType });
}

async function saleTarget({ sourceId }: Notice): Promise<MessageTarget> {
  const request = dms('findSalesOrderDetail', { salesOrderId: sourceId }, { as: 'dealer' });
  const { data: order } = await request;
  // A missing order also gets a route here, but the next line then returns no target.
  const route = order?.isProtoType ? 'ChannelOrderDetails' : 'NewTheorderdetails';
  return order && { route, params: { id: sourceId } };
}

function ticketLabel(notice: Notice) {
  // Once the notice is read, the label no longer names a task, even if `qvzStatus` is still
  // `EVALUATE`.
  if (!isOpenMessage(notice)) return '查看详情';
  return sourceOf(notice).qvzStatus === 'EVALUATE' ? '待评价' : '待回复';
}

/** By `targetUrl`. Other notices can't be opened. */
const kinds: Record<string, NoticeKind> = {
  orderStatusChange: { open: purchaseTarget, read: 'atOnce' },
  salesOrderMessage: { open: saleTarget },
  channelOrderMessage: { open: toPage('NewChannelPurchaseDetail', sourceParams) },
  informationReply: { open: toPage('Advisorydetails', sourceParams) },
  claimNoticeForFunds: {
    open: toPage('ClaimProcessing', notice => ({ type: sourceParams(notice) })),
  },
  overageWarning: { open: toPage('StorageAge', () => ({ isWarning: 'YC' })) },
  policyContract: { open: toPage('PolicyContract') },
  openReservation: { open: toPage('Reserved') },
  agentActivityVer: { open: toPage('ResourceCashing', sourceParams) },
  AgencyActivities: {
    label: () => '待处理',
    open: toPage('AddAgentMarketActivity', notice => ({ id: sourceOf(notice).id, type: 'edit' })),
    read: 'never',
  },
  ActivityPlanNotification: {
    open: toPage('PublicWebview', ({ sourceUrl }) => ({ url: sourceUrl, title: '政策方案通知' })),
  },
  questionReply: {
    label: ticketLabel,
    open: notice => {
      // The ticket's id is in the JSON of `sourceUrl`, not in `sourceId`. Without it there is
      // nothing to open.
      const { id } = sourceOf(notice);
      return id ? { route: 'ProblemCommunication', params: { id } } : undefined;
    },
  },
};

/** The action that opens a notice's page. Empty for notices that can't be opened. */
export function noticeActions(notice: Notice, markAsRead: () => unknown): Action<Notice>[] {
  const kind = kinds[notice.targetUrl];
  if (!kind) return [];
  async function open() {
    // Marks before the target is looked up, so the notice becomes read even if the order isn't
    // found.
    if (kind?.read === 'atOnce') markAsRead();
    await followMessage(() => kind?.open(notice));
    // Skipped for `atOnce`, which is already marked, and for `never`.
    if (!kind?.read) markAsRead();
  }
  const label = kind.label?.(notice) ?? '查看详情';
  // A label that names a task, such as 待回复, makes this the main action; the general 查看详情 doesn't.
  return [{ label, run: open, main: label !== '查看详情' }];
}
