import { MainApiClient as api, ask, dms, pages, raw } from '../../../api';
import type { ActivityOrder } from '../../../api/records/activities';
import type { Id } from '../../../api/records/common';
import type { AgentOrder } from '../../../api/records/orders';
import { loadDealerAddresses, loadDealerStores } from '../../../business/order/agent';
import { consignmentsOf, loadDeliveryMethods } from '../../../business/order/loadDeliveryMethods';
import { type LoadedOrder, wantedLines } from '../../../business/order/order';
import { sendPurchaseOrder } from '../../../business/order/purchaseOrder';
import type { PlacedOrder } from '../../../business/order/spec';
import { ifNotRefused, ShownError, sum } from '../../../ComponentLibrary';
import { byKey } from '../../../core/CommonUtils';
import { session } from '../../../core/store';
import type { FromAgent } from '../agent/order';
import { agentSide } from '../agent/side';
import { type ActivityGoodsLine, type InActivity, pickedGoods } from './lines';

export interface Params {
  /** Who orders, and from which agent. */
  kdvCode?: string;
  classname: string;
  orgAndGroup: string;
  cartDTOs: { agentCode?: string }[];
  /** What the page before has asked already. */
  res: ActivityOrder;
  /** There only when the products are bought at once, and not yet claimed. */
  custId?: Id;
  /** The claim's number. */
  userActivityCode?: string;
}

/** An order of an activity's products from an agent, before it is placed. */
export interface ClaimedOrder extends InActivity, Pick<FromAgent, 'orgId' | 'clerk' | 'vexaFlag'> {
  /** The agent's dealer code. */
  agent?: string;
}

/** The ways in which the agent's goods can travel; one organisation supplies them all. */
export function claimedWays({ agent, lines }: Pick<ClaimedOrder, 'agent' | 'lines'>) {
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

export async function loadClaimed(params: Partial<Params>): Promise<LoadedOrder<ClaimedOrder>> {
  const { kdvCode, classname = '', orgAndGroup = '', res, custId } = params;
  const [orgId = '', matklId] = orgAndGroup.split('-');
  const dealer = loadDealerAddresses({ kdvCode, orgId, matklId });
  const goods = pickedGoods(res?.activityList ?? []);
  const [{ agent }, side, store, methods] = await Promise.all([
    dealer,
    agentSide({ dealer, orgId }),
    ifNotRefused(loadDealerStores()),
    dealer.then(({ agent }) => claimedWays({ agent, lines: goods.lines })),
  ]);
  return {
    ...goods,
    ...side,
    lists: { ...side.lists, store, supplier: [{ key: '', name: classname }] },
    agent,
    methods,
    isClaimed: !custId,
  };
}

/** Claims what is bought at once: only then can the agent's order name it. */
async function claim({ lines }: ClaimedOrder): Promise<string> {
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

/** How many packages a line belongs to. */
function packagesOf(
  { sets, lines }: ClaimedOrder,
  { activity }: ActivityGoodsLine,
): number | string {
  const { discountTypeName, quantityControl, productGroup, packageNum } = activity;
  if (discountTypeName === '套购') return sets;
  if (discountTypeName !== '组合购') return '';
  if (Number(quantityControl) === 1) return packageNum ?? '';
  const part = lines.filter(line => line.activity.productGroup === productGroup);
  return sum(part, ({ quantity }) => quantity) / Number(packageNum) || '';
}

const itemOf = (order: ClaimedOrder, orgCode: Id | undefined, line: ActivityGoodsLine) => {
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

/** The order itself, with the claim that it uses up. */
function sendOrder(order: ClaimedOrder, params: Partial<Params>, code?: string) {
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
        userActivityCode: code ?? activity?.orderCode ?? '',
      },
    },
  );
}

/** The newest orders that have used up some of a claim. */
async function ordersOf(claimed?: string) {
  const page = { pageNo: 1, pageSize: 10, sortOrder: 'desc', sortName: 'id' };
  const { list } = await pages<AgentOrder>(
    dms('findDistributorPurchaseOrderList', { terms: {}, page }),
  );
  return list.filter(({ userActivityCode }) => claimed && userActivityCode === claimed);
}

/** Claims what isn't claimed yet, orders it, and notes on the claim what became of it. */
export async function sendClaimed(
  order: ClaimedOrder,
  params: Partial<Params>,
): Promise<PlacedOrder> {
  const { lines, isClaimed } = order;
  const code = isClaimed ? undefined : await claim(order);
  const claimed = code ?? lines[0]?.activity.orderCode;
  // A claim can be ordered in parts.
  const earlier = isClaimed ? await ordersOf(claimed).catch(() => undefined) : [];
  const userActivityCodes = params.userActivityCode || code;
  const note = (fields: object) =>
    ask(api.marketActivity_changeTransFlagnd_POST, { userActivityCodes, ...fields });

  const placed = await sendOrder(order, params, code).catch(async error => {
    // Without an order nothing is claimed; whatever comes of that, the refusal is what counts.
    if (code && error instanceof ShownError)
      await note({ dmsOrderCode: error.message, transFlag: 'ZF' }).catch(() => {});
    if (error instanceof ShownError || !earlier) throw error;
    // Where no answer came the list may know the order: not noted, its claim would be ordered again.
    const known = await ordersOf(claimed).catch(() => []);
    const found = known.find(({ id }) => !byKey(earlier, id, 'id'));
    if (!found) throw error;
    return { orderCode: found.documentNum, feeCode: found.feeList?.join(',') };
  });
  const noted = note({
    dmsOrderCode: placed.orderCode,
    qtys: lines.map(({ quantity }) => quantity).join(','),
    productIds: lines.map(({ productId }) => productId).join(','),
  });
  return noted.then(
    () => placed,
    () => ({ ...placed, message: '订单已提交。“认购结果”中的已下单数量可能未更新，请勿重复下单' }),
  );
}
