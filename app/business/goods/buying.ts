import { MainApiClient as api, ask } from '../../api';
import type { CartLine } from '../../api/records/cart';
import type { Id } from '../../api/records/common';
import { changeOnce } from '../../components/screen/changeOnce';
import { Toast } from '../../core/kit';
import { whileBusy } from '../../core/kit/whileBusy';
import { NavigationService } from '../../core/NavigationService';
import { outcome } from '../../core/outcome';
import { inBackground } from '../../core/request/requestQueue';
import { ShownError } from '../../core/ShownError';
import { session, store } from '../../core/store';
import { isFromAgent, type OfferedGoods } from './pricesAndStock';

/** The product that is bought. Its prices may still be unknown. */
export interface ProductToBuy
  extends Pick<OfferedGoods, 'productId' | 'orgId' | 'isFenXiao' | 'agentKdvCode'> {
  orgName?: string;
  /** 1 emergency, 2 routine, 3 both. */
  purchaseType?: number;
  standardPrice?: number | string;
  retailPrice?: number | string;
  policyId?: Id;
}

/** Loads the number of products in the cart. Nothing is shown if that fails. */
export const refreshCartCount = () => inBackground(() => store.getActions().userModel.getCartNum());

export async function addToCart({ productId, orgId }: ProductToBuy, quantity: number) {
  const fields = { orgId, productId, num: quantity };
  const add = () => whileBusy(ask(api.cart_addToCartNewnd_GET, fields));
  // The product may be in the cart already: a second try would add it twice.
  await outcome(
    () => changeOnce(`cart ${productId}`, '加入购物车', add),
    '未收到结果，请先到购物车确认',
  ).finally(refreshCartCount);
  Toast.success('添加成功');
}

interface BuyingAnswer {
  msg?: string;
  cartOrder?: { cartMap: Record<string, CartLine[]>; orgAndGroup: string };
}

const purchaseTypes = [1, 2, 3];

/** Creates an order with only this product, and opens the form in which the dealer completes it. */
export async function buyNow(product: ProductToBuy, quantity: number) {
  const { productId, orgId, orgName, agentKdvCode, purchaseType, policyId = '' } = product;
  if (product.isFenXiao === 'N' && !purchaseTypes.includes(Number(purchaseType)))
    throw new ShownError('该商品未维护线下采购类型，请联系分公司！', 'info');
  const { cartOrder, msg }: BuyingAnswer = await whileBusy(
    ask(api.cart_addToCartAddBuynd_GET, {
      productId,
      qty: quantity,
      orgId,
      policyId,
      purchaseType,
    }),
  );
  if (!cartOrder) throw new Error(msg || '系统异常');

  const { standardPrice, retailPrice = '' } = product;
  const cartDTOs = (Object.values(cartOrder.cartMap).at(-1) ?? []).map(line => ({
    ...line,
    // The list may have loaded its price hours ago.
    prices: { standardPrice: line.price || standardPrice, retailPrice },
    zhenceid: line.policyId,
  }));
  const { orgAndGroup } = cartOrder;
  const { kdvCode } = session();
  if (isFromAgent(product))
    NavigationService.navigate('FxOrderconfirmation', {
      classname: orgName,
      agentKdvCode,
      kdvCode,
      cartDTOs,
      orgAndGroup,
    });
  else
    NavigationService.navigate('Orderconfirmation', {
      cartDTOs,
      orgAndGroup,
      purchaseType,
    });
}
