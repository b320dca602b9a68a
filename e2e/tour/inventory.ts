/*
 * Lists the stock pages for the tour: transfers, adjustments, logs, statements and the sharing of
 * aged stock. Ids and records come from the world where a page needs existing data.
 */
import { agedStock } from '../../server/standin/world/sharing';
import type { Line } from '../visitEveryPage';

/**
 * InventoryStatementDetail gets a whole statement instead of an id, and it belongs to customer
 * 505, not 501. Beyondapply gets at most two aged items of customer 501.
 */
export default [
  ['Inventory'],
  ['PurchaseShop'],
  ['SharedReturnList'],
  ['TransfersEntry'],
  ['InventoryStatusAdjust'],
  ['TransfersList'],
  ['TransfersDetail', ({ transfers }) => ({ documentNum: transfers[0]?.documentNum })],
  ['InventoryAdjustList'],
  ['Reserved'],
  ['InventoryLog'],
  ['ReceiptIssueDetail'],
  ['ReceiptIssueSummary'],
  ['InventoryStatementList', {}, 'store'],
  [
    'InventoryStatementDetail',
    ({ statements }) => ({
      item: statements.find(({ kind, customerId }) => kind === 'stock' && customerId === 505),
    }),
    'store',
  ],
  ['InventoryStatementWebView', { url: 'http://localhost/' }],
  ['StorageAge', { isWarning: 'YC' }],
  ['Beyondinventory'],
  ['Beyondapply', world => ({ data: agedStock(world, 501).slice(0, 2) })],
  ['Beyondresults', { data: { msg: '已提交' } }],
  ['Beyondapplylist'],
  ['Beyonddetails', ({ sharings }) => ({ data: sharings[0] })],
] satisfies Line[];
