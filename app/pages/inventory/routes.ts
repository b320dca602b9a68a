export const inventoryRoutes = {
  Inventory: { load: () => import('./Inventory'), headerShown: false },
  PurchaseShop: { load: () => import('./PurchaseShop'), headerShown: false },
  SharedReturnList: { load: () => import('./SharedReturnList'), headerShown: false },
  TransfersEntry: { load: () => import('./TransfersEntry'), headerShown: false },
  InventoryStatusAdjust: {
    load: () => import('./InventoryStatusAdjust'),
    headerShown: false,
  },
  TransfersList: { load: () => import('./TransfersList'), headerShown: false },
  InventoryAdjustList: { load: () => import('./InventoryAdjustList'), headerShown: false },
  Reserved: { load: () => import('./Reserved'), headerShown: false },
  InventoryLog: { load: () => import('./InventoryLog'), headerShown: false },
  ReceiptIssueDetail: { load: () => import('./ReceiptIssueDetail'), headerShown: false },
  ReceiptIssueSummary: { load: () => import('./ReceiptIssueSummary'), headerShown: false },
  InventoryStatementList: { load: () => import('./InventoryStatementList'), headerShown: false },
  InventoryStatementDetail: {
    load: () => import('./InventoryStatementDetail'),
    headerShown: false,
  },
  // No link may lead to an address that it names.
  InventoryStatementWebView: {
    load: () => import('./InventoryStatementWebView'),
    headerShown: false,
    inside: true,
  },
  StorageAge: { load: () => import('./StorageAge'), headerShown: false },
  Beyondinventory: { load: () => import('./Beyondinventory'), headerShown: false },
  Beyondapply: { load: () => import('./Beyondapply'), headerShown: false },
  Beyondresults: { load: () => import('./Beyondresults'), headerShown: false },
  Beyondapplylist: { load: () => import('./Beyondapplylist'), headerShown: false },
  Beyonddetails: { load: () => import('./Beyonddetails'), headerShown: false },
  TransfersDetail: { load: () => import('./TransfersDetail'), headerShown: false },
};
