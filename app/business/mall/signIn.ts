import { type MallShopAccount, ShopMallSession } from '../../api';
import { NavigationService } from '../../core/NavigationService';
import { ShownError } from '../../core/ShownError';
import { session } from '../../core/store';

const isOpen = (shop: MallShopAccount) => String(shop.isOpenAccountSuccess) === '1';

/** A shop that isn't open yet goes on with its onboarding, or looks at what is under review. */
function openOnboarding(shop: MallShopAccount, shopMsid: string) {
  const reviewed = String(shop.auditStatus) === '1';
  NavigationService.navigate(reviewed ? 'SupplementaryInfomation' : 'ShopAgreement', {
    shopMsid,
    o2oShopId: shop.id,
    isReadonly: reviewed ? '1' : '0',
  });
}

/**
 * Signs the app in for a shop, and gives that shop. One that isn't open yet has a session for its
 * onboarding alone: the app stays with the shop for which it was signed in.
 */
export async function signInToMall(shop: MallShopAccount): Promise<MallShopAccount | undefined> {
  const { adminLoginShop, loginV3 } = ShopMallSession;
  if (isOpen(shop)) return adminLoginShop(shop);
  const login = await loginV3(shop.kdvCustomerId, shop.kdvId, session().account?.account);
  if (!login.extra && login.message) throw new ShownError(login.message);
  openOnboarding(shop, login.msid);
  return undefined;
}
