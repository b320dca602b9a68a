import type { Page } from '../../core/router/registry';

/** What the dealer sells to end users and distributors, and the stock that it takes it from. */
export const retailRoutes = {
  RetailordersNew2: { load: () => import('./RetailordersNew2'), headerShown: false },
  RetailordersNewTamsel: { load: () => import('./RetailordersNewTamsel'), headerShown: false },
  RetailordersNewPeldrin: {
    load: () => import('./RetailordersNewPeldrin'),
    headerShown: false,
  },
  RetailordersNewO2O: { load: () => import('./RetailordersNewO2O'), headerShown: false },
  DistributionOrderEntry: {
    load: () => import('./DistributionOrderEntry'),
    headerShown: false,
  },
  CommodityNew: { load: () => import('./CommodityNew'), headerShown: false },
  Commodity: { load: () => import('./Commodity'), headerShown: false },
  CommodityNew2: { load: () => import('./CommodityNew2'), headerShown: false },
  OldMachineOrderList: { load: () => import('./OldMachineOrderList'), headerShown: false },
  OldMachineOrdersDetail: { load: () => import('./OldMachineOrdersDetail'), headerShown: false },
} satisfies Record<string, Page>;
