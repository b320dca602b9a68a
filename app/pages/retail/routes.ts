import type { Id } from '../../api/records/common';
import { page } from '../../core/router/registry';

/** Sales to end users and distributors, stock pickers, and old machines that customers trade in. */
export const retailRoutes = {
  RetailordersNew2: page<import('./sale/entry').EntryParams>(() => import('./RetailordersNew2')),
  RetailordersNewTamsel: page<import('./sale/review').ReviewParams>(
    () => import('./RetailordersNewTamsel'),
  ),
  RetailordersNewPeldrin: page<import('./sale/review').ReviewParams>(
    () => import('./RetailordersNewPeldrin'),
  ),
  RetailordersNewO2O: page<import('./sale/review').ReviewParams>(
    () => import('./RetailordersNewO2O'),
  ),
  DistributionOrderEntry: page<{ type: 'Channelorder'; id: Id }>(
    () => import('./DistributionOrderEntry'),
  ),
  CommodityNew: page<import('./CommodityNew').Params>(() => import('./CommodityNew')),
  Commodity: page<import('../../ComponentLibrary').StockQuery>(() => import('./Commodity')),
  CommodityNew2: page<import('../../ComponentLibrary').StockQuery>(() => import('./CommodityNew2')),
  OldMachineOrderList: page(() => import('./OldMachineOrderList')),
  OldMachineOrdersDetail: page<{ id: string }>(() => import('./OldMachineOrdersDetail')),
};
