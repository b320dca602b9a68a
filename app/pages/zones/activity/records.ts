import type {
  ActivityProduct,
  ActivityRecord,
  ActivityStock,
  Suppliers,
} from '../../../api/records/activities';
import type { Id } from '../../../api/records/common';
import { activityKind } from '../../../business/order/activity';
import { groupBy } from '../../../core/CommonUtils';

/** Products whose stock is unknown count as available. */
export const isOutOfStock = (status?: ActivityStock) =>
  !!status && Number(status.purchaseQty) >= Number(status.qty);

/** Products selected together: a package, a combination, or all that are sold separately. */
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
  return groupBy(products, ({ packageCode }) => packageCode).map(([code, members]) => ({
    key: `${id} ${code}`,
    kind,
    activity,
    products: members,
  }));
}

/** The selected products of an activity, as the next page and the back end need them. */
export interface PickedOffer {
  /** The activity's id. */
  id: Id;
  orgId?: Id;
  orgDict?: Suppliers;
  activityType: string;
  activityName: string;
  discountTypeName?: string;
  list: { id: Id; buyNum: number }[];
}

/** The selected pieces of a product. For packages, the user enters the number of sets. */
export function pieceCount(
  { kind, key }: Pack,
  { id, packageNum, purchaseMinLimitQty }: ActivityProduct,
  enteredQuantity: (key: Id) => number | undefined,
): number {
  if (kind === 'package') return (Number(packageNum) || 1) * (enteredQuantity(key) ?? 1);
  if (kind === 'combination') return enteredQuantity(id) ?? 0;
  return Math.max(enteredQuantity(id) ?? 1, Number(purchaseMinLimitQty) || 1);
}

/** The selected products that are still available. Undefined if part of a package is sold out. */
export function pickedOffer(
  pack: Pack,
  selectedIds: Id[],
  enteredQuantity: (key: Id) => number | undefined,
  isSoldOut: (id: Id) => boolean,
): PickedOffer | undefined {
  const { id, fwOrgId: orgId, orgDict, activityType, activityName } = pack.activity;
  const lines = pack.products
    .filter(product => selectedIds.includes(product.id))
    .map(product => ({ id: product.id, buyNum: pieceCount(pack, product, enteredQuantity) }))
    .filter(({ buyNum }) => buyNum > 0);
  const list = lines.filter(line => !isSoldOut(line.id));
  if (!list.length || (pack.kind !== 'plain' && list.length < lines.length)) return undefined;
  const { discountTypeName } = pack.activity;
  return { id, orgId, orgDict, activityType, activityName, discountTypeName, list };
}
