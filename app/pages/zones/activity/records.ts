import type { ActivityLine, Suppliers } from '../../../api/records/activities';
import type { Id } from '../../../api/records/common';
import { kindOf } from '../../../business/order/activity';
import type { Supplied } from '../../../business/order/takingPart';
import { grouped } from '../../../core/CommonUtils';

/** A product of an activity, as the activity sells it. */
export interface ActivityProduct extends Partial<ActivityLine> {
  /** Its number in the activity. */
  id: Id;
  productInfoId: Id;
  activityId: Id;
  productSubtitle?: string;
  importInfo?: string;
  /** How many there are for all dealers. */
  qty?: number;
  /** How many one order can have. */
  purchaseLimitQty?: number;
  purchaseMinLimitQty?: number;
  pause?: string;
  agentKdvCode?: string;
}

export interface ActivityRecord extends Supplied {
  id: Id;
  activityName: string;
  /** "抢购": ordered at once; "认购": secured with a deposit. */
  activityType: string;
  discountTypeName?: string;
  fwOrgName?: string;
  isFenXiao?: string;
  startDateDesc?: string;
  endDateDesc?: string;
  productDtoList?: ActivityProduct[];
}

/** How many there are of a product, and how many were taken: by all dealers, and by this one. */
export interface Status {
  id: Id;
  qty: number;
  purchaseQty: number;
  custPurchaseQty: number;
}

/** Nothing is left of it; what nobody knows about is on offer. */
export const isGone = (status?: Status) =>
  !!status && Number(status.purchaseQty) >= Number(status.qty);

/** What is picked together: a package, or what an activity sells one by one. */
export interface Pack {
  key: string;
  kind: ReturnType<typeof kindOf>;
  activity: ActivityRecord;
  products: ActivityProduct[];
}

export function packsOf(activity: ActivityRecord): Pack[] {
  const { id, discountTypeName, productDtoList: products = [] } = activity;
  const kind = kindOf({ discountTypeName });
  if (kind === 'plain') return products.length ? [{ key: `${id}`, kind, activity, products }] : [];
  return grouped(products, ({ packageCode }) => packageCode).map(([code, members]) => ({
    key: `${id} ${code}`,
    kind,
    activity,
    products: members,
  }));
}

/** What was picked of an activity, as the pages that go on with it read it. */
export interface Entry {
  /** The activity's. */
  id: Id;
  orgId?: Id;
  orgDict?: Suppliers;
  activityType: string;
  activityName: string;
  discountTypeName?: string;
  list: { id: Id; buyNum: number }[];
}

/** How many pieces of a product are picked. `entered` holds what the user has set, by its key. */
export function piecesOf(
  { kind, key }: Pack,
  { id, packageNum, purchaseMinLimitQty }: ActivityProduct,
  entered: (key: Id) => number | undefined,
): number {
  if (kind === 'package') return (Number(packageNum) || 1) * (entered(key) ?? 1);
  if (kind === 'combination') return entered(id) ?? 0;
  return Math.max(entered(id) ?? 1, Number(purchaseMinLimitQty) || 1);
}

/** What is picked of it; nothing when that is sold out by now, or when some of a package is. */
export function entryOf(
  pack: Pack,
  picked: Id[],
  entered: (key: Id) => number | undefined,
  gone: (id: Id) => boolean,
): Entry | undefined {
  const { id, fwOrgId: orgId, orgDict, activityType, activityName } = pack.activity;
  const wanted = pack.products
    .filter(product => picked.includes(product.id))
    .map(product => ({ id: product.id, buyNum: piecesOf(pack, product, entered) }))
    .filter(({ buyNum }) => buyNum > 0);
  const list = wanted.filter(line => !gone(line.id));
  if (!list.length || (pack.kind !== 'plain' && list.length < wanted.length)) return undefined;
  const { discountTypeName } = pack.activity;
  return { id, orgId, orgDict, activityType, activityName, discountTypeName, list };
}
