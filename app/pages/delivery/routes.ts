import type { Page } from '../../core/router/registry';

/** Where bought and sold goods are. */
export const deliveryRoutes = {
  ShippingProgress: { load: () => import('./ShippingProgress'), headerShown: false },
  NoLine: { load: () => import('./NoLine'), headerShown: false },
} satisfies Record<string, Page>;
