import { type MallShopAccount, ShopMallSession } from '../../api';
import { whileBusy } from '../../core/kit/whileBusy';
import { notice } from '../../core/popups/dialogs';
import { open } from '../../core/popups/open';
import { Refused } from '../../core/Refused';
import { session } from '../../core/store';
import { ShopLogin } from './ShopLogin';
import { mayEnter } from './shops';
import { isOpen, openOnboarding, signInToMall } from './signIn';

export const noShop = '您的门店暂未开通澜岳商城账号，请联系营销中心客户发展部同事进行统一开通！';

const myShops = (customerId: string | number) =>
  ShopMallSession.queryCustShopAccountList(customerId).then(
    ({ data }) => data,
    () => undefined,
  );

/**
 * Signs in to the online mall for one of the dealer's shops: the shop and its user there. Nothing
 * when the dealer has none, closes the dialog or goes on with the onboarding.
 */
export async function enterMall() {
  const { account, customer } = session();
  const shops = customer && (await whileBusy(myShops(customer.id)));
  if (!shops) return undefined;
  if (!shops.length) return void (await notice(noShop));

  const only = shops.length === 1 ? shops[0] : undefined;
  if (!only || !mayEnter(only, account)) {
    const shop = await open<MallShopAccount>(answer => (
      <ShopLogin visible selectedStore={only} onClose={answer} />
    ));
    return shop && { shop, userId: session().shopUserId };
  }
  const login = await whileBusy(signInToMall(only, customer.id));
  if (!login.extra) throw new Refused(login.message || '登录失败');
  if (isOpen(only)) return { shop: only, userId: login.id };
  openOnboarding(only);
  return undefined;
}
