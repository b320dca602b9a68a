import { type MallShopAccount, mall, ShopMallSession } from '../../api';
import { NavigationService } from '../../core/NavigationService';
import { BackendRefusal } from '../../core/request';
import { ShownError } from '../../core/ShownError';
import { session } from '../../core/store';

const isOpen = (shop: MallShopAccount) => String(shop.isOpenAccountSuccess) === '1';

/** Opens the onboarding of a shop, or the submitted application while it is under review. */
function openOnboarding(shop: MallShopAccount, shopMsid: string) {
  const isUnderReview = String(shop.auditStatus) === '1';
  NavigationService.navigate(isUnderReview ? 'SupplementaryInfomation' : 'ShopAgreement', {
    shopMsid,
    o2oShopId: shop.id,
    kdvShopId: shop.kdvId,
    isReadonly: isUnderReview ? '1' : '0',
  });
}

/**
 * Signs in to the mall for a shop, and returns the shop. If the shop isn't open yet, this only
 * opens its onboarding, and the app stays signed in for the previous shop.
 */
export async function signInToMall(shop: MallShopAccount): Promise<MallShopAccount | undefined> {
  const { adminLoginShop, loginV3 } = ShopMallSession;
  if (isOpen(shop)) return adminLoginShop(shop);
  const login = await loginV3(shop.kdvCustomerId, shop.kdvId, session().account?.account);
  openOnboarding(shop, login.msid);
  return undefined;
}

/** What is missing until the current shop can withdraw its money. */
export const loadMallStatus = () => mall('velmoraApiAccountStatus', { isNewRequest: false });

/** Signs in again for the current shop. */
async function signInAgain() {
  const { customer, shopKdvId: kdvId } = session();
  if (!customer || !kdvId) throw new ShownError('请选择门店');
  await ShopMallSession.adminLoginShop({ kdvCustomerId: customer.id, kdvId });
}

/**
 * Loads something from the mall. If the mall refuses, it may have ended the session: signs in again, and loads once
 * more. Not for what each new session loads again: while the mall is out of order, that would never stop.
 */
export const inMallSession = <Answer>(load: () => Promise<Answer>, signIn = signInAgain) =>
  load().catch(async failure => {
    if (!(failure instanceof BackendRefusal)) throw failure;
    await signIn();
    return load();
  });
