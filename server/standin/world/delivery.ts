import { toCents } from './prices';
import type { Product } from './products';

/** The fee for a delivery to an end user, which depends on the volume. */
export const deliveryFee = ({ loadVolume, freeShipping }: Product, quantity: number) =>
  freeShipping ? 0 : toCents(loadVolume * 58 * quantity);

export const deliveryMethods = [
  { id: 502001, code: '01', name: '自提', haveDeliveryFee: 0 },
  { id: 502002, code: '02', name: '送货到仓', haveDeliveryFee: 0, check: 1 },
  { id: 502004, code: '04', name: '直配到用户', haveDeliveryFee: 1 },
  { id: 502008, code: '08', name: '送装一体', haveDeliveryFee: 1 },
  // Only offered for some orders.
  { id: 502005, code: '05', name: '直配到分销商', haveDeliveryFee: 0 },
  { id: 502007, code: '07', name: '直送工地', haveDeliveryFee: 0 },
];

export const deliveryMethodsOf = (...codes: string[]) =>
  codes.flatMap(code => deliveryMethods.filter(method => method.code === code));

export const isDirect = (code: string | undefined) => code === '04' || code === '08';

/** Whether the goods are sent to an address in the order instead of the dealer's warehouse. */
export const isSentToAddress = (code: string | undefined) => isDirect(code) || code === '07';
