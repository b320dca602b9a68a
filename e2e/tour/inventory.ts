import type { Line } from '../tour.journey';

export default [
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
] satisfies Line[];
