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
  number,
  ShownError,
  sortByGroup,
  volume,
} from '../../../ComponentLibrary';
import { byKey } from '../../../core/CommonUtils';

export interface ActivityGoodsLine extends OrderLine {
  activity: ActivityLine;
  productLabel?: string;
  /** As many as were claimed. */
  claimed: number;
}

/** An order of products that are sold in an activity. */
export interface InActivity extends Order<ActivityGoodsLine> {
  kind: ReturnType<typeof activityKind>;
  /** How many packages. */
  sets: number;
  /** They were claimed before: there can't be more. */
  isClaimed: boolean;
}

/** A package's products, as many as so many packages have. */
export const withSets = (lines: ActivityGoodsLine[], sets: number) =>
  lines.map(line => ({ ...line, quantity: number(line.activity.packageNum) * sets }));

/** How many packages were picked or claimed. */
export const setsOf = ({ buyCount, buyQty, packageNum }: Partial<ActivityLine> = {}) =>
  number(buyCount) || number(buyQty) / (number(packageNum) || 1);

/** What was picked or claimed, in the order in which it is shown. */
export function pickedGoods(list: ActivityLine[]): Pick<InActivity, 'kind' | 'sets' | 'lines'> {
  const [first] = list;
  const kind = activityKind(first);
  const sets = kind === 'package' ? setsOf(first) : 1;
  const lines = (kind === 'combination' ? sortByGroup(list) : list).map(activity => ({
    id: activity.id,
    productId: activity.productInfoId,
    name: activity.productCode ?? '',
    price: Number(activity.billPrice),
    quantity: number(activity.buyQty),
    loadVolume: activity.volume,
    productLabel: activity.productLabel,
    claimed: number(activity.buyQty),
    activity,
  }));
  return { kind, sets, lines: kind === 'package' ? withSets(lines, sets) : lines };
}

/** The order at the prices of now; of a claim that no longer suffices, with all that is left. */
export function renewedIn(order: InActivity, list: ActivityLine[]) {
  const now = pickedGoods(list);
  const isEnough = order.lines.every(
    ({ id, quantity }) => quantity <= (byKey(now.lines, id, 'id')?.quantity ?? 0),
  );
  if (order.isClaimed && !isEnough) return now;
  const prices = now.lines.map(({ id, price }) => ({ id, price }));
  return { lines: currentLines(order.lines, prices) };
}

/** Between which its quantity can be set; packages are ordered by the set. */
function rangeOf({ kind, isClaimed }: InActivity, { claimed }: ActivityGoodsLine) {
  if (kind === 'package') return {};
  if (isClaimed) return { minQuantity: kind === 'plain' ? 1 : 0, maxQuantity: claimed };
  return kind === 'plain' ? {} : { maxQuantity: 999 };
}

export function activityLineLook(line: ActivityGoodsLine, order: InActivity): LineLook {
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
    ...rangeOf(order, line),
  };
}

/** What the delivery is charged for: by the products' full names, and by who sells them. */
export const feeItems = ({ lines }: InActivity, orgId?: Id) =>
  lines.map(({ productId, quantity, activity }) => ({
    productId,
    zzprdmodel: activity.productName,
    qty: quantity,
    orgId: orgId ?? activity.fwOrgId,
  }));

export const rebate =
  (of: { isFenXiao: 'Y' | 'N'; agent?: string }) =>
  ({ productId, activity }: ActivityGoodsLine) =>
    loadRebate(
      {
        productId,
        orgId: activity.fwOrgId,
        orgCode: activity.fwOrgCode,
        isFenXiao: of.isFenXiao,
        agentMdmCode: of.agent,
        model: activity.modelSap || activity.productCode || '',
      },
      {
        pricingGroup: of.isFenXiao === 'N' ? activity.priceGroupCode : '',
        isActivityArea: true,
      },
    );

/** All that is left of a claim, which was a combination as a whole. */
const isRest = ({ isClaimed, lines }: InActivity) =>
  isClaimed && lines.every(({ quantity, claimed }) => quantity === claimed);

/** What was chosen of a combination must be one. */
export const mustBeCombination: Check<InActivity> = [
  order => {
    const { kind, lines } = order;
    const quantities = new Map(lines.map(line => [line.activity, line.quantity]));
    const refusal =
      kind === 'combination' &&
      !isRest(order) &&
      combinationFault(
        lines.map(({ activity }) => activity),
        activity => quantities.get(activity) ?? 0,
      );
    if (refusal) throw new ShownError(refusal, 'info');
  },
  '',
];
