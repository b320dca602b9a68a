import type { OrderFormParams } from '../../business/order/usePlaceOrder';
import { paramsKey } from '../../core/router/params';
import { type PageEntry, page } from '../../core/router/registry';

/**
 * An order form. Each order is a record of its own, so other goods never open the form of an
 * earlier order.
 */
const orderForm = <P extends object>(load: PageEntry['load'], inside: PageEntry['inside'] = true) =>
  page<P & OrderFormParams>(load, { inside, recordOf: paramsKey });

export const orderingRoutes = {
  /** 购物车 */
  cart: page(() => import('./Cart'), { title: '购物车' }),
  /** 确认订单: from the maker */
  Orderconfirmation: orderForm<import('./maker/load').Params>(() => import('./Orderconfirmation')),
  /** 确认订单: from the agent */
  FxOrderconfirmation: orderForm<import('./agent/order').Params>(
    () => import('./FxOrderconfirmation'),
  ),
  /** 工程机订单确认: from the maker */
  EngineeringOrder: orderForm<import('./site/order').Params>(() => import('./EngineeringOrder')),
  /** 工程采购: from an agent */
  EngineeringChannelOrder: orderForm(() => import('./EngineeringChannelOrder'), 'params'),
  /** 确认订单: from the maker, sent directly to a distributor */
  DirectBuyConfirm: orderForm<import('./direct/order').Params>(() => import('./DirectBuyConfirm')),
  /** 确认订单: display samples */
  ConfirmOrder: orderForm<import('./samples/order').Params>(() => import('./ConfirmOrder')),
  /** 确认订单: a customised model */
  CustomizeOrderConfirm: orderForm<import('./customized/load').Params>(
    () => import('./CustomizeOrderConfirm'),
  ),
  /** 确认订单: a package from the page "套购" */
  ArbitrageOrder: orderForm<import('./ArbitrageOrder').Params>(() => import('./ArbitrageOrder')),
  /** 确认订单: graded products from the page "等级机" */
  PreferentialOrder: orderForm<import('./PreferentialOrder').Params>(
    () => import('./PreferentialOrder'),
  ),
  /** 特惠单确认, 工程单确认, 套购单确认 */
  SpecialOrders: orderForm<import('./special/order').Params>(() => import('./SpecialOrders')),
  /** 确认订单: an activity's products, from the maker */
  MySnapUpOrder: orderForm<import('./activity/fromMaker').Params>(() => import('./MySnapUpOrder')),
  /** 确认订单: an activity's products, from the agent */
  FxOrder: orderForm<import('./activity/fromAgent').Params>(() => import('./FxOrder')),
  /** 确认订单: after "再来一单" */
  AgainOrder: orderForm<import('./again/order').Params>(() => import('./AgainOrder')),
};
