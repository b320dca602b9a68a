import type { Params } from '../../core/NavigationService';
import type { Page } from '../../core/router/registry';

/** Other goods are another order: they never open the form in which earlier ones are shown. */
const recordOf = (params: Params) => JSON.stringify(params);

/** From the cart to the paid order. */
export const orderingRoutes = {
  cart: { load: () => import('./Cart'), title: '购物车', headerShown: false },
  Orderconfirmation: {
    load: () => import('./Orderconfirmation'),
    headerShown: false,
    inside: true,
    recordOf,
  },
  FxOrderconfirmation: {
    load: () => import('./FxOrderconfirmation'),
    headerShown: false,
    inside: true,
    recordOf,
  },
} satisfies Record<string, Page>;
