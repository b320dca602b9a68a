import type { OrderFormParams } from '../../business/order/usePlaceOrder';
import { paramsKey } from '../../core/router/params';
import { type PageEntry, page } from '../../core/router/registry';

/**
 * The form of an order. Other goods are another order: they never open the form in which earlier
 * ones are shown.
 */
const form = <P extends object>(load: PageEntry['load'], inside: PageEntry['inside'] = true) =>
  page<P & OrderFormParams>(load, { inside, recordOf: paramsKey });

/** From the cart to the paid order. */
export const orderingRoutes = {
  cart: page(() => import('./Cart'), { title: '购物车' }),
  Orderconfirmation: form<import('./maker/load').Params>(() => import('./Orderconfirmation')),
  FxOrderconfirmation: form<import('./agent/order').Params>(() => import('./FxOrderconfirmation')),
  EngineeringOrder: form<import('./site/order').Params>(() => import('./EngineeringOrder')),
  EngineeringChannelOrder: form(() => import('./EngineeringChannelOrder'), 'params'),
  DirectBuyConfirm: form<import('./direct/order').Params>(() => import('./DirectBuyConfirm')),
  ConfirmOrder: form<import('./samples/order').Params>(() => import('./ConfirmOrder')),
  CustomizeOrderConfirm: form<import('./customized/load').Params>(
    () => import('./CustomizeOrderConfirm'),
  ),
  ArbitrageOrder: form<import('./ArbitrageOrder').Params>(() => import('./ArbitrageOrder')),
  PreferentialOrder: form<import('./PreferentialOrder').Params>(
    () => import('./PreferentialOrder'),
  ),
  SpecialOrders: form<import('./special/order').Params>(() => import('./SpecialOrders')),
  MySnapUpOrder: form<import('./activity/load').Params>(() => import('./MySnapUpOrder')),
  FxOrder: form<import('./activity/claimed').Params>(() => import('./FxOrder')),
  AgainOrder: form<import('./again/order').Params>(() => import('./AgainOrder')),
};
