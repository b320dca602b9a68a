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
import { isFromAgent, type OfferedGoods } from './offers';

/** What is bought; a price stands in it only once it has been told. */
export interface Wanted
  extends Pick<OfferedGoods, 'productId' | 'orgId' | 'isFenXiao' | 'agentKdvCode'> {
  orgName?: string;
  /** 1 emergency, 2 routine, 3 both. */
  purchaseType?: number;
  standardPrice?: number | string;
  retailPrice?: number | string;
  policyId?: Id;
}

/** The back end's own count; what was bought stays bought when it can't be had. */
export const refreshCartCount = () => inBackground(() => store.getActions().userModel.getCartNum());

/** Puts so many more of it into the cart. */
export async function addToCart({ productId, orgId }: Wanted, quantity: number) {
  const fields = { orgId, productId, num: quantity };
  const add = () => whileBusy(ask(api.cart_addToCartNewnd_GET, fields));
  // It may be in the cart already: a second try would add it twice.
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

/** Has an order made of it alone, and opens the confirmation in which the dealer completes it. */
export async function buyNow(wanted: Wanted, quantity: number) {
  const { productId, orgId, orgName, agentKdvCode, purchaseType, policyId = '' } = wanted;
  if (wanted.isFenXiao === 'N' && !purchaseTypes.includes(Number(purchaseType)))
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

  const { standardPrice, retailPrice = '' } = wanted;
  const cartDTOs = (Object.values(cartOrder.cartMap).at(-1) ?? []).map(line => ({
    ...line,
    // A list may have told its price hours ago.
    prices: { standardPrice: line.price || standardPrice, retailPrice },
    zhenceid: line.policyId,
  }));
  const { orgAndGroup } = cartOrder;
  const { kdvCode } = session();
  if (isFromAgent(wanted))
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
