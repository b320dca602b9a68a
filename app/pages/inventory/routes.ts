export const inventoryRoutes = {
  PurchaseShop: { load: () => import('./PurchaseShop'), headerShown: false },
  SharedReturnList: { load: () => import('./SharedReturnList'), headerShown: false },
  TransfersEntry: { load: () => import('./TransfersEntry'), headerShown: false },
  InventoryStatusAdjust: {
    load: () => import('./InventoryStatusAdjust'),
    headerShown: false,
  },
  TransfersList: { load: () => import('./TransfersList'), headerShown: false },
  InventoryAdjustList: { load: () => import('./InventoryAdjustList'), headerShown: false },
  TransfersDetail: { load: () => import('./TransfersDetail'), headerShown: false },
};
