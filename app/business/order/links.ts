import type { Id } from '../../api/records/common';
import type { Target } from '../../core/NavigationService';

/** Orders of two types from the maker have a page of their own. */
const details = { 8320: 'POrderDetail', 8303: 'EOrderDetail' } as const;

/** The page of an order from the maker. */
export const detailOf = ({ id, orderType }: { id: Id; orderType?: unknown }): Target => ({
  route: details[Number(orderType) as keyof typeof details] ?? 'NewOrderDetail',
  params: { id },
});

/** Where the goods of an order from the maker are; `code` names the delivery note to begin with. */
export const shippingOf = ({ id, orgCode }: { id?: Id; orgCode?: string }, code?: Id): Target => ({
  // What partners make is sent by express, which knows no route.
  route: orgCode === '118A' ? 'NoLine' : 'ShippingProgress',
  params: code === undefined ? { id } : { id, code },
});
