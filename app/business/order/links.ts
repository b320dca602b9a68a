import type { Id } from '../../api/records/common';
import type { RouteName, Target } from '../../core/NavigationService';

/** Two types of orders to the maker have their own pages. */
const detailRoutes = { 8320: 'POrderDetail', 8303: 'EOrderDetail' } as const;

export const makerOrderPage = ({ id, orderType }: { id: Id; orderType?: unknown }): Target => ({
  route: detailRoutes[Number(orderType) as keyof typeof detailRoutes] ?? 'NewOrderDetail',
  params: { id },
});

/** The page that shows where the goods of an order are; `code` selects one of its delivery notes. */
export const shippingPage = (
  { id, orgCode }: { id?: Id; orgCode?: string },
  code?: Id,
): Target => ({
  // Partners' products (118A) are sent by express, which has no route to show.
  route: orgCode === '118A' ? 'NoLine' : 'ShippingProgress',
  params: code === undefined ? { id } : { id, code },
});

/** An order that another document refers to. */
export interface RelatedOrder {
  num: string;
  id?: Id;
  /** The kind of sale, a key of `salePages`. */
  type?: string;
}

/** The pages of sales to end users, and to other dealers. */
export const salePages: Partial<Record<string, RouteName>> = {
  retail: 'RetailOrderDetails',
  normal: 'FxOrderDetails',
};

/** The page of an order, found by the form of its number; undefined if there is none. */
export function relatedOrderPage({ num, id, type = '' }: RelatedOrder): Target | undefined {
  const route = num.includes('BHO')
    ? 'NewOrderDetail'
    : num.includes('P')
      ? 'NewChannelPurchaseDetail'
      : salePages[type];
  return id && route ? { route, params: { id } } : undefined;
}
