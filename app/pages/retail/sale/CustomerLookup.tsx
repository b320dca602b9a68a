import { useRef } from 'react';
import type { OutsideOrder } from '../../../api/records/sales';
import { type KnownUserOptions, useKnownUser } from '../../../business/order/useKnownUser';
import { storeAddress } from './fields';
import type { RetailSale } from './sale';

interface Props extends Omit<KnownUserOptions, 'home'> {
  sale: RetailSale;
  set: (changes: Partial<RetailSale>) => unknown;
}

/** Whether the reviewed order contains an address. */
const hasAddress = ({ addressDesc, address, provinceId }: OutsideOrder = {}) =>
  addressDesc || address || provinceId;

/**
 * Looks up the customer by phone number, and fills in the data that the store has. The address is only
 * filled in if the order has none. Renders nothing.
 */
export function CustomerLookup({ sale, set, ...options }: Props) {
  const { store, id, phone, communityAddress } = sale;
  // A saved sale already contains its customer, so only a new phone number is looked up.
  const savedPhone = useRef(id === undefined ? undefined : phone);
  const newPhone = phone === savedPhone.current ? '' : phone;
  const user = store?.key ? { ...sale, phone: newPhone } : undefined;
  const home =
    store && !hasAddress(sale.reviewed) ? (communityAddress ?? storeAddress(store)) : undefined;
  useKnownUser(user, `${store?.key}`, set, { ...options, home });
  return null;
}
