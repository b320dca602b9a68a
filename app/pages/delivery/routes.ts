import type { Id } from '../../api/records/common';
import { page } from '../../core/router/registry';

/** Deliveries of bought and sold goods, and feedback about them. */
export const deliveryRoutes = {
  ShippingProgress: page<{ id?: Id; orderCode?: string; code?: Id }>(
    () => import('./ShippingProgress'),
  ),
  NoLine: page<{ id: Id; code?: Id }>(() => import('./NoLine')),
  Channel: page<{ id: Id; code?: string }>(() => import('./Channel')),
  Retail: page<{ id: Id; code?: string }>(() => import('./Retail')),
  SeekAdviceFrom: page<{ orderCode: string }>(() => import('./SeekAdviceFrom')),
  LogisticsEvaluation: page<{ orderCode: string; PorderCode?: string }>(
    () => import('./LogisticsEvaluation'),
    { inside: true },
  ),
};
