import type { Id } from '../../api/records/common';
import { page } from '../../core/router/registry';

/** Sales to end users and distributors, stock pickers, and old machines that customers trade in. */
export const retailRoutes = {
  RetailordersNew2: page<import('./sale/entry').EntryParams>(() => import('./RetailordersNew2'), {
    inside: 'params',
  }),
  RetailordersNewTamsel: page<import('./sale/review').ReviewParams>(
    () => import('./RetailordersNewTamsel'),
    { inside: true },
  ),
  RetailordersNewPeldrin: page<import('./sale/review').ReviewParams>(
    () => import('./RetailordersNewPeldrin'),
    { inside: true },
  ),
  RetailordersNewO2O: page<import('./sale/review').ReviewParams>(
    () => import('./RetailordersNewO2O'),
    { inside: true },
  ),
  DistributionOrderEntry: page<{ type: 'Channelorder'; id: Id }>(
    () => import('./DistributionOrderEntry'),
    { inside: 'params' },
  ),
  CommodityNew: page<import('./CommodityNew').Params>(() => import('./CommodityNew')),
  Commodity: page<import('../../ComponentLibrary').StockQuery>(() => import('./Commodity')),
  CommodityNew2: page<import('../../ComponentLibrary').StockQuery>(() => import('./CommodityNew2')),
  OldMachineOrderList: page(() => import('./OldMachineOrderList')),
  OldMachineOrdersDetail: page<{ id: string }>(() => import('./OldMachineOrdersDetail')),
};
