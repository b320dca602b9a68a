import { page } from '../../core/router/registry';

export const inventoryRoutes = {
  Inventory: page(() => import('./Inventory')),
  PurchaseShop: page(() => import('./PurchaseShop')),
  SharedReturnList: page(() => import('./SharedReturnList')),
  TransfersEntry: page(() => import('./TransfersEntry')),
  InventoryStatusAdjust: page(() => import('./InventoryStatusAdjust')),
  TransfersList: page(() => import('./TransfersList')),
  InventoryAdjustList: page(() => import('./InventoryAdjustList')),
  Reserved: page(() => import('./Reserved')),
  InventoryLog: page(() => import('./InventoryLog')),
  ReceiptIssueDetail: page(() => import('./ReceiptIssueDetail')),
  ReceiptIssueSummary: page(() => import('./ReceiptIssueSummary')),
  InventoryStatementList: page(() => import('./InventoryStatementList')),
  InventoryStatementDetail: page(() => import('./InventoryStatementDetail')),
  // No link may lead to an address that it names.
  InventoryStatementWebView: page(() => import('./InventoryStatementWebView'), { inside: true }),
  StorageAge: page(() => import('./StorageAge')),
  Beyondinventory: page(() => import('./Beyondinventory')),
  Beyondapply: page(() => import('./Beyondapply')),
  Beyondresults: page(() => import('./Beyondresults')),
  Beyondapplylist: page(() => import('./Beyondapplylist')),
  Beyonddetails: page(() => import('./Beyonddetails')),
  TransfersDetail: page(() => import('./TransfersDetail')),
};
