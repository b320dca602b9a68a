import type { Page } from '../../core/router/registry';

/** From the cart to the paid order. */
export const orderingRoutes = {
  cart: { load: () => import('./Cart'), title: '购物车', headerShown: false },
  Orderconfirmation: {
    load: () => import('./Orderconfirmation'),
    headerShown: false,
    inside: true,
  },
  FxOrderconfirmation: {
    load: () => import('./FxOrderconfirmation'),
    headerShown: false,
    inside: true,
  },
} satisfies Record<string, Page>;
