export const inventoryRoutes = {
  SharedReturnList: { load: () => import('./SharedReturnList'), headerShown: false },
  TransfersEntry: { load: () => import('./TransfersEntry'), headerShown: false },
  InventoryStatusAdjust: {
    load: () => import('./InventoryStatusAdjust'),
    headerShown: false,
  },
  TransfersDetail: { load: () => import('./TransfersDetail'), headerShown: false },
};
