import { MainApiClient as api, ask } from '../../api';
import type { CartGroup } from '../../api/records/cart';
import { session } from '../../core/store';

const currentAccount = () => session().account?.account;

let latest: { groups: CartGroup[]; account?: string } = { groups: [] };

/** Loads all groups of the cart, but only their names. */
export async function loadCartGroups(): Promise<CartGroup[]> {
  const account = currentAccount();
  const groups = await ask(api.cart_cartParamnd_GET, { queryType: 'list' });
  latest = { groups: groups ?? [], account };
  return latest.groups;
}

/** The groups that were loaded last. Most of them are still right, because groups stay for days. */
export const latestCartGroups = () => (latest.account === currentAccount() ? latest.groups : []);
