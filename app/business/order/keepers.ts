import { MainApiClient as api, ask } from '../../api';
import { joined } from '../../components/screen/phrases';
import { toDealer } from './checks';
import type { Address, Keeper, Order } from './order';

/** The contacts at an address. If they can't be loaded, the dealer enters a name. */
export async function loadKeepers(address?: Address): Promise<Keeper[]> {
  if (!address) return [];
  const request = ask(api.address_getAddressContactsnd_GET, { id: address.key });
  const people: { contact?: string; phone?: string }[] = (await request.catch(() => [])) ?? [];
  return people.map(person => {
    const name = joined(' ', person.contact, person.phone);
    return { ...person, key: name, name };
  });
}

type AddressSelection = Pick<Order, 'lists' | 'chosen'>;

/** Loads the contacts of the selected address. Orders without a list of contacts stay as they are. */
export async function reloadKeepers({
  lists,
  chosen,
}: AddressSelection): Promise<Partial<AddressSelection>> {
  if (!lists.keeper) return {};
  const keeper = await loadKeepers(chosen.address);
  return { lists: { ...lists, keeper }, chosen: { ...chosen, keeper: keeper[0] } };
}

/** Lets the user choose if an address has several contacts. */
export const keeperChoice = {
  kind: 'keeper',
  title: '收货人',
  when: (order: Order) => toDealer(order) && (order.lists.keeper?.length ?? 0) > 1,
} as const;
