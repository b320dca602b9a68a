import type { Page } from '../../core/router/registry';

/** Where bought and sold goods are. */
export const deliveryRoutes = {
  ShippingProgress: { load: () => import('./ShippingProgress'), headerShown: false },
  NoLine: { load: () => import('./NoLine'), headerShown: false },
  Channel: { load: () => import('./Channel'), headerShown: false },
  Retail: { load: () => import('./Retail'), headerShown: false },
  SeekAdviceFrom: { load: () => import('./SeekAdviceFrom'), headerShown: false },
  LogisticsEvaluation: { load: () => import('./LogisticsEvaluation'), headerShown: false },
} satisfies Record<string, Page>;
