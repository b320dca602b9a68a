export const inventoryRoutes = {
  SharedReturnList: { load: () => import('./SharedReturnList'), headerShown: false },
};
