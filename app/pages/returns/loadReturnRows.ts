import { dmsPages } from '../../api';
import type { Terms } from '../../ComponentLibrary';

/** The operations that list returns, and orders with returnable goods. */
export type ReturnListOperation =
  | 'getSalesReturnList'
  | 'agentReturnOrderListNew'
  | 'getPurchaseReturnList'
  | 'getPurchaseReturnMobileList'
  | 'distributorReturnOrderList';

/** Loads one page of a list. Each row gets the key of its tab, which determines its actions. */
export async function loadReturnRows<Tab>(
  tab: Tab,
  method: ReturnListOperation,
  terms: Terms,
  pageNo: number,
) {
  const page = await dmsPages(method, terms, pageNo);
  return { ...page, list: page.list.map(row => ({ ...row, tab })) };
}

export const isInTab =
  <Tab>(...tabs: Tab[]) =>
  ({ tab }: { tab: Tab }) =>
    tabs.includes(tab);
