import type {
  ActivityProduct,
  ActivityRecord,
  ActivityStock,
  Suppliers,
} from '../../../api/records/activities';
import type { Id } from '../../../api/records/common';
import { activityKind } from '../../../business/order/activity';
import { grouped } from '../../../core/CommonUtils';

/** Whether it is sold out; not if its stock is unknown. */
export const isGone = (status?: ActivityStock) =>
  !!status && Number(status.purchaseQty) >= Number(status.qty);

/** What is picked together: a package, or what an activity sells one by one. */
export interface Pack {
  key: string;
  kind: ReturnType<typeof activityKind>;
  activity: ActivityRecord;
  products: ActivityProduct[];
}

export function packsOf(activity: ActivityRecord): Pack[] {
  const { id, discountTypeName, productDtoList: products = [] } = activity;
  const kind = activityKind({ discountTypeName });
  if (kind === 'plain') return products.length ? [{ key: `${id}`, kind, activity, products }] : [];
  return grouped(products, ({ packageCode }) => packageCode).map(([code, members]) => ({
    key: `${id} ${code}`,
    kind,
    activity,
    products: members,
  }));
}

/** What was picked of an activity, as the pages that go on with it read it. */
export interface PickedOffer {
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
export function pickedOffer(
  pack: Pack,
  picked: Id[],
  entered: (key: Id) => number | undefined,
  gone: (id: Id) => boolean,
): PickedOffer | undefined {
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
