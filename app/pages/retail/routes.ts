import { page } from '../../core/router/registry';

/** What the dealer sells to end users and distributors, and the stock that it takes it from. */
export const retailRoutes = {
  RetailordersNew2: page(() => import('./RetailordersNew2')),
  RetailordersNewTamsel: page(() => import('./RetailordersNewTamsel')),
  RetailordersNewPeldrin: page(() => import('./RetailordersNewPeldrin')),
  RetailordersNewO2O: page(() => import('./RetailordersNewO2O')),
  DistributionOrderEntry: page(() => import('./DistributionOrderEntry')),
  CommodityNew: page(() => import('./CommodityNew')),
  Commodity: page(() => import('./Commodity')),
  CommodityNew2: page(() => import('./CommodityNew2')),
  OldMachineOrderList: page(() => import('./OldMachineOrderList')),
  OldMachineOrdersDetail: page(() => import('./OldMachineOrdersDetail')),
};
