import { MainApiClient as api, ask, dms, pages, raw } from '../../../api';
import type { ActivityOrder } from '../../../api/records/activities';
import type { Id } from '../../../api/records/common';
import type { AgentOrder } from '../../../api/records/orders';
import { loadDealerAddresses, loadDealerStores } from '../../../business/order/agent';
import { loadAfterLostAnswer } from '../../../business/order/loadAfterLostAnswer';
import { consignmentsOf, loadDeliveryMethods } from '../../../business/order/loadDeliveryMethods';
import { type LoadedOrder, wantedLines } from '../../../business/order/order';
import { type ChannelItem, sendPurchaseOrder } from '../../../business/order/purchaseOrder';
import type { PlacedOrder } from '../../../business/order/spec';
import { ifNotRefused, ShownError, sum } from '../../../ComponentLibrary';
import { byKey } from '../../../core/CommonUtils';
import { NoAnswer, NotSent } from '../../../core/request';
import { session } from '../../../core/store';
import { loadAgentLists } from '../agent/agentLists';
import type { BaseAgentOrder } from '../agent/order';
import { type ActivityGoodsLine, type OrderInActivity, pickedGoods } from './lines';

export interface Params {
  /** Dealer code of the buyer, and name of the agent. */
  kdvCode?: string;
  classname: string;
  orgAndGroup: string;
  cartDTOs: { agentCode?: string }[];
  /** The settlement that the previous page has loaded. */
  res: ActivityOrder;
  /** Only set if the products are bought directly, without a claim. */
  custId?: Id;
  /** Code of the claim. */
  userActivityCode?: string;
}

export interface AgentActivityOrder
  extends OrderInActivity,
    Pick<BaseAgentOrder, 'orgId' | 'clerk' | 'vexaFlag'> {
  /** The agent's dealer code. */
  agent?: string;
}

/** The agent's delivery methods. One organisation supplies all lines. */
export function loadAgentActivityMethods({
  agent,
  lines,
}: Pick<AgentActivityOrder, 'agent' | 'lines'>) {
  const orgId = lines[0]?.activity.fwOrgId ?? '';
  const items = consignmentsOf(
    lines.map(({ productId, activity }) => ({
      productId,
      orgId,
      materialGroup: activity.matklCode,
    })),
  );
  return loadDeliveryMethods({
    orderType: '2',
    buyer: session().customer?.kdvCode,
    seller: agent,
    items,
  });
}

export async function loadAgentActivity(
  params: Partial<Params>,
): Promise<LoadedOrder<AgentActivityOrder>> {
  const { kdvCode, classname = '', orgAndGroup = '', res, custId } = params;
  const [orgId = '', matklId] = orgAndGroup.split('-');
  const dealer = loadDealerAddresses({ kdvCode, orgId, matklId });
  const goods = pickedGoods(res?.activityList ?? []);
  const [{ agent }, agentLists, stores, methods] = await Promise.all([
    dealer,
    loadAgentLists({ dealer, orgId }),
    ifNotRefused(loadDealerStores()),
    dealer.then(({ agent }) => loadAgentActivityMethods({ agent, lines: goods.lines })),
  ]);
  return {
    ...goods,
    ...agentLists,
    lists: { ...agentLists.lists, store: stores, supplier: [{ key: '', name: classname }] },
    agent,
    methods,
    isClaimed: !custId,
  };
}

/** Claims products that are bought directly, because the order to the agent must name a claim. */
async function claimProducts({ lines }: AgentActivityOrder): Promise<string> {
  const { msg, activityList = [] } = await ask(
    api.marketActivity_saveManynd_POST,
    {
      prdIds: lines.map(({ id }) => id).join(','),
      buyNums: lines.map(({ quantity }) => quantity).join(','),
      orgId: lines[0]?.activity.fwOrgId ?? '',
    },
    raw,
  );
  if (msg !== 'success') throw new ShownError(msg || '提交错误');
  return activityList[0]?.orderCode ?? '';
}

/** The number of packages that a line belongs to. */
function packagesOf(
  { sets, lines }: AgentActivityOrder,
  { activity }: ActivityGoodsLine,
): number | string {
  const { discountTypeName, quantityControl, productGroup, packageNum } = activity;
  if (discountTypeName === '套购') return sets;
  if (discountTypeName !== '组合购') return '';
  if (Number(quantityControl) === 1) return packageNum ?? '';
  const groupLines = lines.filter(line => line.activity.productGroup === productGroup);
  return sum(groupLines, ({ quantity }) => quantity) / Number(packageNum) || '';
}

const itemOf = (
  order: AgentActivityOrder,
  orgCode: Id | undefined,
  line: ActivityGoodsLine,
): ChannelItem => {
  const { activity } = line;
  return {
    ...line,
    orgCode,
    productName: activity.productName,
    model: line.name,
    colour: activity.color,
    priceId: activity.priceId,
    more: {
      packageNum: packagesOf(order, line),
      packageRateNum: activity.packageNum || '',
      retainer: activity.deposit || '',
      rebateMoney: activity.rebateMoney || '',
      productGroup: activity.productGroup || '',
      productGroupRemark: activity.productGroupRemark || '',
    },
  };
};

/** Sends the order to the agent, with the code of its claim. */
function sendOrder(order: AgentActivityOrder, params: Partial<Params>, claimCode?: string) {
  const { kdvCode, orgAndGroup = '', cartDTOs = [], res } = params;
  const [first] = order.lines;
  const [orgCode] = orgAndGroup.split('-');
  const activity = first?.activity;
  return sendPurchaseOrder(
    order,
    wantedLines(order.lines).map(line => itemOf(order, orgCode, line)),
    {
      kdvCode,
      orgCode,
      userId: order.clerk,
      vexaFlag: !!order.vexaFlag,
      supplierCode: cartDTOs[0]?.agentCode ?? res?.agentName?.split('-')[0],
      more: {
        gender: order.gender,
        discountType: activity?.discountTypeId,
        discountTypeName: activity?.discountTypeName ?? '',
        packageCode: activity?.packageCode ?? '',
        packageMainNum: activity?.mainOrderCode ?? '',
        custTag: activity?.custTag ?? '',
        activityNum: activity?.activityCode ?? '',
        activityName: activity?.activityName ?? '',
        quantityControl: activity?.quantityControl || '',
        userActivityCode: claimCode ?? activity?.orderCode ?? '',
      },
    },
  );
}

/** The latest orders that have used pieces of a claim. */
async function loadOrdersOfClaim(claimCode?: string) {
  const page = { pageNo: 1, pageSize: 10, sortOrder: 'desc', sortName: 'id' };
  const { list } = await pages<AgentOrder>(
    dms('findDistributorPurchaseOrderList', { terms: {}, page }),
  );
  return list.filter(({ userActivityCode }) => claimCode && userActivityCode === claimCode);
}

/** Claims the products if necessary, orders them, and records the order in the claim. */
export async function sendAgentActivity(
  order: AgentActivityOrder,
  params: Partial<Params>,
): Promise<PlacedOrder> {
  const { lines, isClaimed } = order;
  const newClaimCode = isClaimed ? undefined : await claimProducts(order);
  const claimCode = newClaimCode ?? lines[0]?.activity.orderCode;
  // A claim can be ordered in several parts.
  const earlierOrders = isClaimed ? await loadOrdersOfClaim(claimCode).catch(() => undefined) : [];
  const userActivityCodes = params.userActivityCode || newClaimCode;
  const updateClaim = (fields: object) =>
    ask(api.marketActivity_changeTransFlagnd_POST, { userActivityCodes, ...fields });

  const placedOrder = await sendOrder(order, params, newClaimCode).catch(async error => {
    // If the form were sent again, it would claim the products again.
    if (newClaimCode && error instanceof NotSent) throw new NoAnswer();
    // Without an order, the new claim is cancelled. Only the reason of the refused order is shown.
    if (newClaimCode && error instanceof ShownError)
      await updateClaim({ dmsOrderCode: error.message, transFlag: 'ZF' }).catch(() => {});
    if (error instanceof ShownError || !earlierOrders) throw error;
    // After a lost answer, the order may exist. If it weren't recorded, its claim could be ordered again.
    const orders = await loadAfterLostAnswer(() => loadOrdersOfClaim(claimCode));
    const newOrder = orders?.find(({ id }) => !byKey(earlierOrders, id, 'id'));
    if (!newOrder) throw error;
    return { orderCode: newOrder.documentNum, feeCode: newOrder.feeList?.join(',') };
  });
  const claimUpdate = updateClaim({
    dmsOrderCode: placedOrder.orderCode,
    qtys: lines.map(({ quantity }) => quantity).join(','),
    productIds: lines.map(({ productId }) => productId).join(','),
  });
  return claimUpdate.then(
    () => placedOrder,
    () => ({
      ...placedOrder,
      message: '订单已提交。“认购结果”中的已下单数量可能未更新，请勿重复下单',
    }),
  );
}
