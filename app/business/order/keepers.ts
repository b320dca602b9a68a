import { MainApiClient as api, ask } from '../../api';
import { joined } from '../../components/screen/phrases';
import { toDealer } from './checks';
import type { Address, Keeper, Order } from './order';

/** Who takes goods at an address. Without an answer the dealer enters somebody. */
export async function keepersOf(address?: Address): Promise<Keeper[]> {
  if (!address) return [];
  const asked = ask(api.address_getAddressContactsnd_GET, { id: address.key });
  const people: { contact?: string; phone?: string }[] = (await asked.catch(() => [])) ?? [];
  return people.map(person => {
    const name = joined(' ', person.contact, person.phone);
    return { ...person, key: name, name };
  });
}

type Places = Pick<Order, 'lists' | 'chosen'>;

/** Another address has other keepers. Orders that were loaded without any have none. */
export async function keepersThere({ lists, chosen }: Places): Promise<Partial<Places>> {
  if (!lists.keeper) return {};
  const keeper = await keepersOf(chosen.address);
  return { lists: { ...lists, keeper }, chosen: { ...chosen, keeper: keeper[0] } };
}

/** Which of them takes the goods, where there are several. */
export const keeperChoice = {
  kind: 'keeper',
  title: '收货人',
  when: (order: Order) => toDealer(order) && (order.lists.keeper?.length ?? 0) > 1,
} as const;
