import { type MallShopAccount, ShopMallSession } from '../../api';
import { whileBusy } from '../../core/kit/whileBusy';
import { notice } from '../../core/popups/dialogs';
import { open } from '../../core/popups/open';
import { session } from '../../core/store';
import { ShopLogin } from './ShopLogin';
import { mayEnter } from './shops';
import { signInToMall } from './signIn';

export const noShop = '您的门店暂未开通澜岳商城账号，请联系营销中心客户发展部同事进行统一开通！';

/** Lets the user choose a shop, or prove with a code that they may enter the given one. */
export const askShopLogin = (shop?: MallShopAccount) =>
  open<MallShopAccount>(answer => <ShopLogin visible selectedStore={shop} onClose={answer} />);

/**
 * Signs in to the online mall for a shop. Returns nothing if the user cancels, or has to continue
 * with the shop's onboarding.
 */
export const enterShop = (shop: MallShopAccount) =>
  mayEnter(shop, session().account) ? whileBusy(signInToMall(shop)) : askShopLogin(shop);

/** Signs in for one of the dealer's shops. Returns nothing if the dealer has none, or the user cancels. */
export async function enterMall(): Promise<MallShopAccount | undefined> {
  const { customer } = session();
  if (!customer) return undefined;
  const { data } = await whileBusy(ShopMallSession.queryCustShopAccountList(customer.id));
  const [first, ...others] = data;
  if (!first) return void (await notice(noShop));
  return others.length ? askShopLogin() : enterShop(first);
}
