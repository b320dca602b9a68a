import { MainApiClient as api, ask, dms } from '../../../api';
import type { Notice } from '../../../api/records/messages';
import { makerOrderPage } from '../../../business/order/links';
import { type Action, followMessage, type MessageTarget, toPage } from '../../../ComponentLibrary';
import { isOpenMessage, sourceOf } from '../message';

/** A notice leads to the page of what it is about. */
interface NoticeKind {
  label?: (notice: Notice) => string;
  /** Nothing when there is nothing to open. */
  open: (notice: Notice) => MessageTarget | Promise<MessageTarget>;
  /** As a rule it counts as read once its page opens. */
  read?: 'atOnce' | 'never';
}

const source = ({ sourceId }: Notice) => ({ id: sourceId });

async function purchase({ sourceId }: Notice) {
  const [order] = await ask(
    api.fast_userReport_orderTypend_GET,
    { orderId: sourceId },
    { pick: ({ list }) => list ?? [] },
  );
  return order && makerOrderPage({ id: sourceId, orderType: order.orderType });
}

async function sale({ sourceId }: Notice): Promise<MessageTarget> {
  const asked = dms('findSalesOrderDetail', { salesOrderId: sourceId }, { as: 'dealer' });
  const { data: order } = await asked;
  const route = order?.isProtoType ? 'ChannelOrderDetails' : 'NewTheorderdetails';
  return order && { route, params: { id: sourceId } };
}

function ticketLabel(notice: Notice) {
  if (!isOpenMessage(notice)) return '查看详情';
  return sourceOf(notice).qvzStatus === 'EVALUATE' ? '待评价' : '待回复';
}

/** By `targetUrl`. Notices of any other kind are only read. */
const kinds: Record<string, NoticeKind> = {
  orderStatusChange: { open: purchase, read: 'atOnce' },
  salesOrderMessage: { open: sale },
  channelOrderMessage: { open: toPage('NewChannelPurchaseDetail', source) },
  informationReply: { open: toPage('Advisorydetails', source) },
  claimNoticeForFunds: { open: toPage('ClaimProcessing', notice => ({ type: source(notice) })) },
  overageWarning: { open: toPage('StorageAge', () => ({ isWarning: 'YC' })) },
  policyContract: { open: toPage('PolicyContract') },
  openReservation: { open: toPage('Reserved') },
  agentActivityVer: { open: toPage('ResourceCashing', source) },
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
      const { id } = sourceOf(notice);
      return id ? { route: 'ProblemCommunication', params: { id } } : undefined;
    },
  },
};

/** What leads from a notice to its page; nothing for notices that are only read. */
export function actionsOf(notice: Notice, read: () => unknown): Action<Notice>[] {
  const kind = kinds[notice.targetUrl];
  if (!kind) return [];
  async function open() {
    if (kind?.read === 'atOnce') read();
    await followMessage(() => kind?.open(notice));
    if (!kind?.read) read();
  }
  const label = kind.label?.(notice) ?? '查看详情';
  return [{ label, run: open, main: label !== '查看详情' }];
}
