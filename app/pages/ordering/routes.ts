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
  cart: page(() => import('./Cart'), { title: '购物车' }),
  Orderconfirmation: orderForm<import('./maker/load').Params>(() => import('./Orderconfirmation')),
  FxOrderconfirmation: orderForm<import('./agent/order').Params>(
    () => import('./FxOrderconfirmation'),
  ),
  EngineeringOrder: orderForm<import('./site/order').Params>(() => import('./EngineeringOrder')),
  EngineeringChannelOrder: orderForm(() => import('./EngineeringChannelOrder'), 'params'),
  DirectBuyConfirm: orderForm<import('./direct/order').Params>(() => import('./DirectBuyConfirm')),
  ConfirmOrder: orderForm<import('./samples/order').Params>(() => import('./ConfirmOrder')),
  CustomizeOrderConfirm: orderForm<import('./customized/load').Params>(
    () => import('./CustomizeOrderConfirm'),
  ),
  ArbitrageOrder: orderForm<import('./ArbitrageOrder').Params>(() => import('./ArbitrageOrder')),
  PreferentialOrder: orderForm<import('./PreferentialOrder').Params>(
    () => import('./PreferentialOrder'),
  ),
  SpecialOrders: orderForm<import('./special/order').Params>(() => import('./SpecialOrders')),
  MySnapUpOrder: orderForm<import('./activity/fromMaker').Params>(() => import('./MySnapUpOrder')),
  FxOrder: orderForm<import('./activity/fromAgent').Params>(() => import('./FxOrder')),
  AgainOrder: orderForm<import('./again/order').Params>(() => import('./AgainOrder')),
};
