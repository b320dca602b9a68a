import type { ActivityProduct } from '../../../api/records/activities';
import type { Id } from '../../../api/records/common';
import { openActivityProduct, snapUp } from '../../../business/order/activityActions';
import { NavigationService, ShownError } from '../../../ComponentLibrary';
import type { Pack } from './records';
import type { Picks } from './usePicks';

export const someGone = '存在已抢完商品,敬请期待其他活动';
export const allGone = '已抢完,敬请期待其他活动';

const all = (products: ActivityProduct[], gone: (id: Id) => boolean) =>
  products.every(({ id }) => gone(id));

/** Whether a package can't be put together any more: some of it, or all of one part, is sold out. */
export function isBroken({ kind, products }: Pack, gone: (id: Id) => boolean) {
  if (kind !== 'combination') return products.some(({ id }) => gone(id));
  const parts = new Set(products.map(({ productGroup }) => productGroup));
  return [...parts].some(part =>
    all(
      products.filter(({ productGroup }) => productGroup === part),
      gone,
    ),
  );
}

/** Goes on with one package; how much of a combination is wanted is asked on the next page. */
export function takePackage(pack: Pack, { gone }: Picks) {
  if (isBroken(pack, gone)) throw new ShownError(someGone, 'info');
  const { activity, products, kind } = pack;
  const ids = products.map(({ id }) => id);
  const quantities = products.map(({ packageNum }) =>
    kind === 'combination' ? 0 : Number(packageNum),
  );
  if (activity.activityType === '抢购') return snapUp(activity, ids, quantities);
  return NavigationService.navigate('Subscription', {
    prdId: ids.join(','),
    buyNum: quantities.join(','),
    params: { ...activity, activityId: products[0]?.activityId },
  });
}

/** Goes on with the products that are picked of an activity that sells them one by one. */
export function takePicked(pack: Pack, picks: Picks) {
  const { activity, products } = pack;
  if (all(products, picks.gone)) throw new ShownError(allGone, 'info');
  const picked = products.filter(({ id }) => picks.has(pack, id));
  if (activity.activityType === '抢购') {
    if (!picked.length) throw new ShownError('请选择商品');
    const quantities = picked.map(product => picks.piecesOf(pack, product));
    return snapUp(
      activity,
      picked.map(({ id }) => id),
      quantities,
      () => picks.set(pack, []),
    );
  }
  const [only, ...others] = picked;
  if (!only || others.length) throw new ShownError('请选择一个商品！');
  return openActivityProduct(activity, only);
}
