import { dmsPages } from '../../api';
import type { GatewayOperation } from '../../api/operations';
import type { Terms } from '../../ComponentLibrary';

/** One page of a desk; each row knows the tab in which it stands. */
export async function deskRows<Row extends { tab: string }>(
  tab: Row['tab'],
  method: GatewayOperation,
  terms: Terms,
  pageNo: number,
) {
  const page = await dmsPages<Row>(method, terms, pageNo);
  return { ...page, list: page.list.map(row => ({ ...row, tab })) };
}

export const isIn =
  <Tab>(...tabs: Tab[]) =>
  ({ tab }: { tab: Tab }) =>
    tabs.includes(tab);
