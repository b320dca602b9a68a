import { useRef } from 'react';
import type { OutsideOrder } from '../../../api/records/sales';
import { type Manner, useKnownUser } from '../../../business/order/knownUser';
import { addressOf } from './fields';
import type { RetailSale } from './sale';

interface Props extends Omit<Manner, 'home'> {
  sale: RetailSale;
  set: (changes: Partial<RetailSale>) => unknown;
}

/** Somebody has ordered it to a place of his own, which the store's files know nothing of. */
const hasPlace = ({ addressDesc, address, provinceId }: OutsideOrder = {}) =>
  addressDesc || address || provinceId;

/**
 * Fills in whoever the store knows by the number, and where that is unless the order says it. Draws
 * nothing.
 */
export function KnownCustomer({ sale, set, ...manner }: Props) {
  const { store, id, phone } = sale;
  // What was saved before says itself who buys, until another number is typed.
  const saved = useRef(id === undefined ? undefined : phone);
  const user = store?.key && phone !== saved.current ? sale : undefined;
  const home = store && !hasPlace(sale.reviewed) ? addressOf(store) : undefined;
  useKnownUser(user, `${store?.key}`, set, { ...manner, home });
  return null;
}
