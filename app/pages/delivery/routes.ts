import type { Id } from '../../api/records/common';
import { page } from '../../core/router/registry';

/** Where bought and sold goods are. */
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
