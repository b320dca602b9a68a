import { MainApiClient as api, ask, raw } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { GoodsActivity } from '../../../api/records/products';
import type { ProductToBuy } from '../../../business/goods/buying';
import { snapUp } from '../../../business/order/activityActions';
import { NavigationService, ShownError, Toast } from '../../../ComponentLibrary';
import { checkRoom, isSnapUp, quantityIn } from './activity';
import type { GoodsParams, GoodsRecord } from './records';

/** Keeps a product among the dealer's favourites, or no longer. */
export async function setFavourite(product: { orgId: Id; id: Id }, on: boolean) {
  if (on) {
    const answer = await ask(api.oftenProduct_addOftenProductnd_POST, product, raw);
    if (answer !== 'Y') throw new ShownError('收藏失败');
    return Toast.success('收藏成功');
  }
  const { status } = await ask(api.oftenProduct_deleteOftenProductnd_POST, product, raw);
  if (!status) throw new ShownError('取消收藏失败');
  Toast.success('取消收藏成功');
}

/** The colour shown, as it is put into the cart or bought at once. */
export const wantedOf = (
  { product, price }: GoodsRecord,
  orgId: Id,
  productId: Id,
  policyId?: Id,
): ProductToBuy => ({
  productId,
  orgId,
  isFenXiao: product.isFenXiao ?? 'N',
  agentKdvCode: product.agentKdvCode,
  orgName: product.orgName,
  purchaseType: product.purchaseType,
  standardPrice: price?.standardPrice,
  retailPrice: price?.retailPrice,
  policyId,
});

/** Goes on to the order of a snap-up, or to the subscription. */
export function takePart(activity: GoodsActivity, params: GoodsParams, wanted: number) {
  const { activityProductId = '', dataDetail } = params;
  const quantity = quantityIn(activity, wanted);
  if (isSnapUp(activity)) return snapUp(dataDetail, [activityProductId], [quantity]);
  checkRoom(activity, wanted);
  NavigationService.navigate('Subscription', {
    buyNum: quantity,
    prdId: activityProductId,
    params,
  });
}
