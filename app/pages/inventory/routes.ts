export const inventoryRoutes = {
  SharedReturnList: { load: () => import('./SharedReturnList'), headerShown: false },
  TransfersDetail: { load: () => import('./TransfersDetail'), headerShown: false },
};
