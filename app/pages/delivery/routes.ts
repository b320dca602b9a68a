import { page } from '../../core/router/registry';

/** Where bought and sold goods are. */
export const deliveryRoutes = {
  ShippingProgress: page(() => import('./ShippingProgress')),
  NoLine: page(() => import('./NoLine')),
  Channel: page(() => import('./Channel')),
  Retail: page(() => import('./Retail')),
  SeekAdviceFrom: page(() => import('./SeekAdviceFrom')),
  LogisticsEvaluation: page(() => import('./LogisticsEvaluation')),
};
