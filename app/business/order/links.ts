import type { Id } from '../../api/records/common';
import type { RouteName, Target } from '../../core/NavigationService';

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

/** An order that another document names. */
export interface RelatedOrder {
  num: string;
  id?: Id;
  /** What kind of sale it is. */
  type?: string;
}

/** The pages of sales to end users and to other dealers. */
export const salePages: Partial<Record<string, RouteName>> = {
  retail: 'RetailOrderDetails',
  normal: 'FxOrderDetails',
};

/** The page of an order of which no more is known than its number tells; nothing where there is none. */
export function pageOfOrder({ num, id, type = '' }: RelatedOrder): Target | undefined {
  const route = num.includes('BHO')
    ? 'NewOrderDetail'
    : num.includes('P')
      ? 'NewChannelPurchaseDetail'
      : salePages[type];
  return id && route ? { route, params: { id } } : undefined;
}
