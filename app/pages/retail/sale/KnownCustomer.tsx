import { type Manner, useKnownUser } from '../../../business/order/knownUser';
import type { Sale } from './sale';

interface Props extends Omit<Manner, 'home'> {
  sale: Sale;
  set: (changes: Partial<Sale>) => unknown;
}

/** Fills in whoever the store knows by the number, and where that is. Draws nothing. */
export function KnownCustomer({ sale, set, ...manner }: Props) {
  const { store, id } = sale;
  // What was saved before says itself who buys.
  const user = store?.key && id === undefined ? sale : undefined;
  useKnownUser(user, `${store?.key}`, set, { ...manner, home: true });
  return null;
}
