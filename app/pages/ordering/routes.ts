import { keyOf } from '../../core/router/params';
import { page } from '../../core/router/registry';

/** Other goods are another order: they never open the form in which earlier ones are shown. */
const form = { inside: true, recordOf: keyOf };

/** From the cart to the paid order. */
export const orderingRoutes = {
  cart: page(() => import('./Cart'), { title: '购物车' }),
  Orderconfirmation: page(() => import('./Orderconfirmation'), form),
  FxOrderconfirmation: page(() => import('./FxOrderconfirmation'), form),
  EngineeringOrder: page(() => import('./EngineeringOrder'), form),
  EngineeringChannelOrder: page(() => import('./EngineeringChannelOrder'), form),
  DirectBuyConfirm: page(() => import('./DirectBuyConfirm'), form),
  ConfirmOrder: page(() => import('./ConfirmOrder'), form),
  CustomizeOrderConfirm: page(() => import('./CustomizeOrderConfirm'), form),
  ArbitrageOrder: page(() => import('./ArbitrageOrder'), form),
  PreferentialOrder: page(() => import('./PreferentialOrder'), form),
  SpecialOrders: page(() => import('./SpecialOrders'), form),
  MySnapUpOrder: page(() => import('./MySnapUpOrder'), form),
  FxOrder: page(() => import('./FxOrder'), form),
  AgainOrder: page(() => import('./AgainOrder'), form),
};
