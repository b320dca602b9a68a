import { useRef } from 'react';
import type { OutsideOrder } from '../../../api/records/sales';
import { type KnownUserOptions, useKnownUser } from '../../../business/order/useKnownUser';
import { addressOf } from './fields';
import type { RetailSale } from './sale';

interface Props extends Omit<KnownUserOptions, 'home'> {
  sale: RetailSale;
  set: (changes: Partial<RetailSale>) => unknown;
}

/** Somebody has ordered it to a place of his own, which the store's files know nothing of. */
const hasPlace = ({ addressDesc, address, provinceId }: OutsideOrder = {}) =>
  addressDesc || address || provinceId;

/**
 * Fills in what the store knows of the phone number's owner; the address only if the order has none.
 * Draws nothing.
 */
export function KnownCustomer({ sale, set, ...manner }: Props) {
  const { store, id, phone } = sale;
  // A saved sale names its customer: nothing is looked up until another number is typed.
  const saved = useRef(id === undefined ? undefined : phone);
  const user = store?.key && phone !== saved.current ? sale : undefined;
  const home = store && !hasPlace(sale.reviewed) ? addressOf(store) : undefined;
  useKnownUser(user, `${store?.key}`, set, { ...manner, home });
  return null;
}
