import { type MallShopAccount, ShopMallSession } from '../../api';
import { NavigationService } from '../../core/NavigationService';
import { Refused } from '../../core/Refused';
import { session } from '../../core/store';

export const isOpen = (shop: MallShopAccount) => String(shop.isOpenAccountSuccess) === '1';

/** What the mall answers to this user's login for a shop; its own reason when that failed. */
export async function signInToMall(shop: MallShopAccount, customerId = shop.kdvCustomerId) {
  const asked = ShopMallSession.loginV3(customerId, shop.kdvId, session().account?.account);
  try {
    return (await asked).data ?? {};
  } catch (error) {
    const { response } = error as { response?: { data?: { message?: string } } };
    const message = response?.data?.message ?? '';
    throw new Refused(message, message ? 'fail' : 'silent');
  }
}

/** A shop that isn't open yet goes on with its onboarding, or looks at what is under review. */
export function openOnboarding(shop: MallShopAccount) {
  const reviewed = String(shop.auditStatus) === '1';
  NavigationService.navigate(reviewed ? 'SupplementaryInfomation' : 'ShopAgreement', {
    shopMsid: session().shopMsid,
    o2oShopId: shop.id,
    isReadonly: reviewed ? '1' : '0',
  });
}
