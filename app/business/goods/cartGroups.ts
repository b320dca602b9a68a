import { MainApiClient as api, ask } from '../../api';
import type { CartGroup } from '../../api/records/cart';
import { session } from '../../core/store';

const user = () => session().account?.account;

let last: { groups: CartGroup[]; of?: string } = { groups: [] };

/** Every group of the cart, by name alone. */
export async function cartGroups(): Promise<CartGroup[]> {
  const of = user();
  const groups = await ask(api.cart_cartParamnd_GET, { queryType: 'list' });
  last = { groups: groups ?? [], of };
  return last.groups;
}

/** As they were when they were last asked for: most stay for days. */
export const knownGroups = () => (last.of === user() ? last.groups : []);
