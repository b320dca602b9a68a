import type { ActivityLine } from '../../../api/records/activities';
import type { Id } from '../../../api/records/common';
import { loadRebate } from '../../../business/goods/pricesAndStock';
import { activityKind } from '../../../business/order/activity';
import { combinationFault } from '../../../business/order/combination';
import type { Order, OrderLine } from '../../../business/order/order';
import type { LineLook } from '../../../business/order/spec';
import { currentLines } from '../../../business/order/stopIfChanged';
import {
  badgesOf,
  type Check,
  ShownError,
  sortByGroup,
  toNumber,
  volume,
} from '../../../ComponentLibrary';
import { byKey } from '../../../core/CommonUtils';

export interface ActivityGoodsLine extends OrderLine {
  activity: ActivityLine;
  productLabel?: string;
  /** The claimed quantity. */
  claimed: number;
}

export interface OrderInActivity extends Order<ActivityGoodsLine> {
  kind: ReturnType<typeof activityKind>;
  /** The number of packages. */
  sets: number;
  /** The products were claimed before, so no more can be ordered. */
  isClaimed: boolean;
}

/** Sets the quantities of a package's products for a number of packages. */
export const withSets = (lines: ActivityGoodsLine[], sets: number) =>
  lines.map(line => ({ ...line, quantity: toNumber(line.activity.packageNum) * sets }));

/** The number of packages that were selected or claimed. */
export const setCount = ({ buyCount, buyQty, packageNum }: Partial<ActivityLine> = {}) =>
  toNumber(buyCount) || toNumber(buyQty) / (toNumber(packageNum) || 1);

/** The selected or claimed products, in the order in which they are shown. */
export function pickedGoods(
  list: ActivityLine[],
): Pick<OrderInActivity, 'kind' | 'sets' | 'lines'> {
  const [first] = list;
  const kind = activityKind(first);
  const sets = kind === 'package' ? setCount(first) : 1;
  const lines = (kind === 'combination' ? sortByGroup(list) : list).map(activity => ({
    id: activity.id,
    productId: activity.productInfoId,
    name: activity.productCode ?? '',
    price: Number(activity.billPrice),
    quantity: toNumber(activity.buyQty),
    loadVolume: activity.volume,
    productLabel: activity.productLabel,
    claimed: toNumber(activity.buyQty),
    activity,
  }));
  return { kind, sets, lines: kind === 'package' ? withSets(lines, sets) : lines };
}

/** Updates the prices. If the claim no longer covers the order, the order gets all remaining pieces. */
export function updateGoods(order: OrderInActivity, list: ActivityLine[]) {
  const currentGoods = pickedGoods(list);
  const isEnough = order.lines.every(
    ({ id, quantity }) => quantity <= (byKey(currentGoods.lines, id, 'id')?.quantity ?? 0),
  );
  if (order.isClaimed && !isEnough) return currentGoods;
  const prices = currentGoods.lines.map(({ id, price }) => ({ id, price }));
  return { lines: currentLines(order.lines, prices) };
}

/** Limits for the quantity of a line. Packages are only ordered as a whole. */
function quantityLimits({ kind, isClaimed }: OrderInActivity, { claimed }: ActivityGoodsLine) {
  if (kind === 'package') return {};
  if (isClaimed) return { minQuantity: kind === 'plain' ? 1 : 0, maxQuantity: claimed };
  return kind === 'plain' ? {} : { maxQuantity: 999 };
}

export function activityLineLook(line: ActivityGoodsLine, order: OrderInActivity): LineLook {
  const { activity, productId } = line;
  const { productGroup, productGroupRemark, packageNum } = activity;
  return {
    picture: { productId },
    badges: badgesOf(activity.productLabel),
    specs: [activity.brand, activity.color, activity.volume && volume(activity.volume)],
    listPrice: activity.standardPrice || undefined,
    group:
      order.kind === 'combination'
        ? { code: productGroup, name: productGroupRemark, each: packageNum }
        : undefined,
    ...quantityLimits(order, line),
  };
}

/** The goods for the delivery fee. The request needs the products' full names, and who sells them. */
export const feeItems = ({ lines }: OrderInActivity, orgId?: Id) =>
  lines.map(({ productId, quantity, activity }) => ({
    productId,
    zzprdmodel: activity.productName,
    qty: quantity,
    orgId: orgId ?? activity.fwOrgId,
  }));

export const rebate =
  (seller: { isFenXiao: 'Y' | 'N'; agent?: string }) =>
  ({ productId, activity }: ActivityGoodsLine) =>
    loadRebate(
      {
        productId,
        orgId: activity.fwOrgId,
        orgCode: activity.fwOrgCode,
        isFenXiao: seller.isFenXiao,
        agentMdmCode: seller.agent,
        model: activity.modelSap || activity.productCode || '',
      },
      {
        pricingGroup: seller.isFenXiao === 'N' ? activity.priceGroupCode : '',
        isActivityArea: true,
      },
    );

/** All remaining pieces of a claim can be ordered in any ratio, because the whole claim had the right one. */
const usesWholeClaim = ({ isClaimed, lines }: OrderInActivity) =>
  isClaimed && lines.every(({ quantity, claimed }) => quantity === claimed);

/** The selected quantities must match the combination. */
export const mustBeCombination: Check<OrderInActivity> = [
  order => {
    const { kind, lines } = order;
    const quantities = new Map(lines.map(line => [line.activity, line.quantity]));
    const refusal =
      kind === 'combination' &&
      !usesWholeClaim(order) &&
      combinationFault(
        lines.map(({ activity }) => activity),
        activity => quantities.get(activity) ?? 0,
      );
    if (refusal) throw new ShownError(refusal, 'info');
  },
  '',
];
