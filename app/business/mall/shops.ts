import type { MallShopAccount } from '../../api';
import type { Id } from '../../api/records/common';
import { isSameKey } from '../../core/CommonUtils';
import type { AccountRecord } from '../../core/store';
import { containsText } from '../../core/utilities/texts';

/** Sub-accounts prove only once, with a code sent to the shop's phone, that they may enter. */
function hasEntered(shop: MallShopAccount | undefined, account?: AccountRecord): boolean {
  try {
    const loggedInAccounts: { logged?: Id }[] = JSON.parse(shop?.extra?.loggedInAccounts ?? '[]');
    return loggedInAccounts.some(({ logged }) => !!logged && isSameKey(logged, account?.account));
  } catch {
    return false;
  }
}

export const mayEnter = (shop: MallShopAccount | undefined, account?: AccountRecord) =>
  account?.type === 'main' || hasEntered(shop, account);

/** The shops whose number, name or phone number contains the text. */
export function shopsLike(shops: MallShopAccount[], text: string) {
  if (!text) return [];
  return shops.filter(({ outerId, name, username }) =>
    [outerId, name, username].some(value => containsText(value, text)),
  );
}
