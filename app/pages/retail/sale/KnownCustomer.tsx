import { type Manner, useKnownUser } from '../../../business/order/knownUser';
import type { Sale } from './sale';

interface Props extends Pick<Manner, 'usual'> {
  sale: Sale;
  set: (changes: Partial<Sale>) => unknown;
}

/** Fills in whoever the store knows by the number, and where that is. Draws nothing. */
export function KnownCustomer({ sale, set, usual }: Props) {
  const { store, id } = sale;
  // Where an order goes that was saved before, it says itself.
  const home = id === undefined;
  useKnownUser(store?.key ? sale : undefined, `${store?.key}`, set, { usual, home });
  return null;
}
