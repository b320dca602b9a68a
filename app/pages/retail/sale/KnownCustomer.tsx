import { type Manner, useKnownUser } from '../../../business/order/knownUser';
import type { Sale } from './sale';

interface Props extends Pick<Manner, 'usual'> {
  sale: Sale;
  set: (changes: Partial<Sale>) => unknown;
}

/** Fills in whoever the store knows by the number, and where that is. Draws nothing. */
export function KnownCustomer({ sale, set, usual }: Props) {
  const { store, id } = sale;
  // What was saved before says itself who buys.
  const user = store?.key && id === undefined ? sale : undefined;
  useKnownUser(user, `${store?.key}`, set, { usual, home: true });
  return null;
}
