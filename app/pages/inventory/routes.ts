import { page } from '../../core/router/registry';

export const inventoryRoutes = {
  Inventory: page(() => import('./Inventory')),
  PurchaseShop: page(() => import('./PurchaseShop')),
  SharedReturnList: page(() => import('./SharedReturnList')),
  TransfersEntry: page(() => import('./TransfersEntry'), { inside: 'params' }),
  InventoryStatusAdjust: page(() => import('./InventoryStatusAdjust'), { inside: 'params' }),
  TransfersList: page(() => import('./TransfersList')),
  InventoryAdjustList: page(() => import('./InventoryAdjustList')),
  Reserved: page(() => import('./Reserved')),
  InventoryLog: page(() => import('./InventoryLog')),
  ReceiptIssueDetail: page(() => import('./ReceiptIssueDetail')),
  ReceiptIssueSummary: page(() => import('./ReceiptIssueSummary')),
  InventoryStatementList: page<{ months: string }>(() => import('./InventoryStatementList')),
  InventoryStatementDetail: page<import('./InventoryStatementDetail').Params>(
    () => import('./InventoryStatementDetail'),
    { inside: true },
  ),
  // A link must not determine which URL is opened.
  InventoryStatementWebView: page<{ url: string }>(() => import('./InventoryStatementWebView'), {
    inside: true,
  }),
  StorageAge: page<{ isWarning: string }>(() => import('./StorageAge')),
  Beyondinventory: page(() => import('./Beyondinventory')),
  // Otherwise a link could share a dealer's stock with others.
  Beyondapply: page<import('./Beyondapply').Params>(() => import('./Beyondapply'), {
    inside: true,
  }),
  Beyondresults: page<{ data: { msg?: string } }>(() => import('./Beyondresults'), {
    inside: true,
  }),
  Beyondapplylist: page(() => import('./Beyondapplylist')),
  Beyonddetails: page<import('./Beyonddetails').Params>(() => import('./Beyonddetails')),
  TransfersDetail: page<{ documentNum: string }>(() => import('./TransfersDetail')),
};
