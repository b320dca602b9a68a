import type { Id } from '../../api/records/common';
import { page } from '../../core/router/registry';

/** Sales to end users and distributors, stock pickers, and old machines that customers trade in. */
export const retailRoutes = {
  /** 零售录入 */
  RetailordersNew2: page<import('./sale/entry').EntryParams>(() => import('./RetailordersNew2'), {
    inside: 'params',
  }),
  /** 零售订单编辑审核: an order that an end user entered */
  RetailordersNewTamsel: page<import('./sale/review').ReviewParams>(
    () => import('./RetailordersNewTamsel'),
    { inside: true },
  ),
  /** 导购提报审核: a sale that a shop guide reported */
  RetailordersNewPeldrin: page<import('./sale/review').ReviewParams>(
    () => import('./RetailordersNewPeldrin'),
    { inside: true },
  ),
  /** 审核出库: an order from the maker's mall */
  RetailordersNewO2O: page<import('./sale/review').ReviewParams>(
    () => import('./RetailordersNewO2O'),
    { inside: true },
  ),
  /** 分销录入 */
  DistributionOrderEntry: page<{ type: 'Channelorder'; id: Id }>(
    () => import('./DistributionOrderEntry'),
    { inside: 'params' },
  ),
  /** 产品信息: a row of the dealer's stock */
  CommodityNew: page<import('./CommodityNew').Params>(() => import('./CommodityNew')),
  /** 产品信息: a product in one warehouse */
  Commodity: page<import('../../ComponentLibrary').StockQuery>(() => import('./Commodity')),
  /** 产品信息: any product, by its code */
  CommodityNew2: page<import('../../ComponentLibrary').StockQuery>(() => import('./CommodityNew2')),
  /** 旧机订单 */
  OldMachineOrderList: page(() => import('./OldMachineOrderList')),
  /** 旧机订单详情 */
  OldMachineOrdersDetail: page<{ id: string }>(() => import('./OldMachineOrdersDetail')),
};
