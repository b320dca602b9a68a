import { dmsPages } from '../../api';
import type { Terms } from '../../ComponentLibrary';

/** What lists the documents of a desk. */
export type Desk =
  | 'getSalesReturnList'
  | 'agentReturnOrderListNew'
  | 'getPurchaseReturnList'
  | 'getPurchaseReturnMobileList'
  | 'distributorReturnOrderList';

/** One page of a desk; each row knows the tab in which it stands. */
export async function deskRows<Tab>(tab: Tab, method: Desk, terms: Terms, pageNo: number) {
  const page = await dmsPages(method, terms, pageNo);
  return { ...page, list: page.list.map(row => ({ ...row, tab })) };
}

export const isIn =
  <Tab>(...tabs: Tab[]) =>
  ({ tab }: { tab: Tab }) =>
    tabs.includes(tab);
