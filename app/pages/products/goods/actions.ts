import { MainApiClient as api, ask, raw } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { GoodsActivity } from '../../../api/records/products';
import type { ProductToBuy } from '../../../business/goods/buying';
import { snapUp } from '../../../business/order/activityActions';
import { NavigationService, ShownError, Toast } from '../../../ComponentLibrary';
import { whileBusy } from '../../../core/kit/whileBusy';
import { checkLimits, isSnapUp, raiseToMinimum } from './activity';
import { loadFavourite } from './load';
import type { GoodsParams, GoodsRecord } from './records';

export async function setFavourite(product: { orgId: Id; id: Id }, isFavourite: boolean) {
  if (isFavourite) {
    const answer = await ask(api.oftenProduct_addOftenProductnd_POST, product, raw);
    // Also refused if the product is already a favourite: the cart can add it, too.
    if (answer !== 'Y' && !(await loadFavourite({ ...product, variantId: product.id })).favourite)
      throw new ShownError('收藏失败');
    return Toast.success('收藏成功');
  }
  const { status } = await ask(api.oftenProduct_deleteOftenProductnd_POST, product, raw);
  if (!status) throw new ShownError('取消收藏失败');
  Toast.success('取消收藏成功');
}

/** The selected colour, as needed for the cart or an order. */
export const purchaseOf = (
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

/** Opens the order form for a snap-up, and the subscription page otherwise. */
export async function takePart(
  activity: GoodsActivity,
  params: GoodsParams,
  chosenQuantity: number,
) {
  const { activityProductId = '', dataDetail, propsInfo } = params;
  const quantity = raiseToMinimum(activity, chosenQuantity);
  if (isSnapUp(activity))
    return snapUp(dataDetail, [activityProductId], [quantity], propsInfo?.onOrdered);
  // After a claim, the dealer can come back to the page, which shows the limits from before.
  const latestActivity = ask(api.marketActivity_queryDetailnd_GET, { id: activityProductId });
  checkLimits(await whileBusy(latestActivity), chosenQuantity);
  NavigationService.navigate('Subscription', {
    buyNum: quantity,
    prdId: activityProductId,
    params,
  });
}
