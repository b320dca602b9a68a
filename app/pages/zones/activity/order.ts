import type { ActivityProduct } from '../../../api/records/activities';
import type { Id } from '../../../api/records/common';
import { openActivityProduct, snapUp } from '../../../business/order/activityActions';
import { NavigationService, ShownError } from '../../../ComponentLibrary';
import type { Pack } from './records';
import type { Picks } from './usePicks';

export const someSoldOut = '存在已抢完商品,敬请期待其他活动';
export const allSoldOut = '已抢完,敬请期待其他活动';

const areAllSoldOut = (products: ActivityProduct[], isSoldOut: (id: Id) => boolean) =>
  products.every(({ id }) => isSoldOut(id));

/** Whether a product of the package, or a whole group of the combination, is sold out. */
export function isPackUnavailable({ kind, products }: Pack, isSoldOut: (id: Id) => boolean) {
  if (kind !== 'combination') return products.some(({ id }) => isSoldOut(id));
  const groups = new Set(products.map(({ productGroup }) => productGroup));
  return [...groups].some(group =>
    areAllSoldOut(
      products.filter(({ productGroup }) => productGroup === group),
      isSoldOut,
    ),
  );
}

/** Opens the order form or the subscription. Quantities of a combination are entered there. */
export function buyPackage(pack: Pack, picks: Picks) {
  if (isPackUnavailable(pack, picks.isSoldOut)) throw new ShownError(someSoldOut, 'info');
  const { activity, products, kind } = pack;
  const ids = products.map(({ id }) => id);
  const quantities = products.map(product =>
    kind === 'combination' ? 0 : picks.pieceCount(pack, product),
  );
  const onOrdered = () => picks.set(pack, []);
  if (activity.activityType === '抢购') return snapUp(activity, ids, quantities, onOrdered);
  return NavigationService.navigate('Subscription', {
    prdId: ids.join(','),
    buyNum: quantities.join(','),
    params: { ...activity, activityId: products[0]?.activityId, onOrdered },
  });
}

/** Orders the selected products of a snap-up. A subscription opens the page of a single product. */
export function buySelected(pack: Pack, picks: Picks) {
  const { activity, products } = pack;
  if (areAllSoldOut(products, picks.isSoldOut)) throw new ShownError(allSoldOut, 'info');
  const selectedProducts = products.filter(({ id }) => picks.has(pack, id));
  if (activity.activityType === '抢购') {
    if (!selectedProducts.length) throw new ShownError('请选择商品');
    const quantities = selectedProducts.map(product => picks.pieceCount(pack, product));
    return snapUp(
      activity,
      selectedProducts.map(({ id }) => id),
      quantities,
      () => picks.set(pack, []),
    );
  }
  const [product, ...others] = selectedProducts;
  if (!product || others.length) throw new ShownError('请选择一个商品！');
  return openActivityProduct(activity, product, () => picks.set(pack, []));
}
