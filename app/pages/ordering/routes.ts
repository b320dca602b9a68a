import type { Params } from '../../core/NavigationService';
import type { Page } from '../../core/router/registry';

/** Other goods are another order: they never open the form in which earlier ones are shown. */
const form = {
  headerShown: false,
  inside: true,
  recordOf: (params: Params) => JSON.stringify(params),
};

/** From the cart to the paid order. */
export const orderingRoutes = {
  cart: { load: () => import('./Cart'), title: '购物车', headerShown: false },
  Orderconfirmation: { load: () => import('./Orderconfirmation'), ...form },
  FxOrderconfirmation: { load: () => import('./FxOrderconfirmation'), ...form },
  EngineeringOrder: { load: () => import('./EngineeringOrder'), ...form },
  EngineeringChannelOrder: { load: () => import('./EngineeringChannelOrder'), ...form },
  DirectBuyConfirm: { load: () => import('./DirectBuyConfirm'), ...form },
  ConfirmOrder: { load: () => import('./ConfirmOrder'), ...form },
  CustomizeOrderConfirm: { load: () => import('./CustomizeOrderConfirm'), ...form },
  ArbitrageOrder: { load: () => import('./ArbitrageOrder'), ...form },
  PreferentialOrder: { load: () => import('./PreferentialOrder'), ...form },
  SpecialOrders: { load: () => import('./SpecialOrders'), ...form },
  MySnapUpOrder: { load: () => import('./MySnapUpOrder'), ...form },
  FxOrder: { load: () => import('./FxOrder'), ...form },
  AgainOrder: { load: () => import('./AgainOrder'), ...form },
} satisfies Record<string, Page>;
