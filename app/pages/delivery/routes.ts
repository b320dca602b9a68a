import type { Id } from '../../api/records/common';
import { page } from '../../core/router/registry';

/** Deliveries of bought and sold goods. */
export const deliveryRoutes = {
  /** 发货进度: of an order from the maker */
  ShippingProgress: page<{ id?: Id; orderCode?: string; code?: Id }>(
    () => import('./ShippingProgress'),
  ),
  /** 发货进度: of a partner's goods, which come by express */
  NoLine: page<{ id: Id; code?: Id }>(() => import('./NoLine')),
  /** 发货进度: of a distributor's order from its agent */
  Channel: page<{ id: Id; code?: string }>(() => import('./Channel')),
  /** 发货进度: of a sale to an end user or distributor */
  Retail: page<{ id: Id; code?: string }>(() => import('./Retail')),
  /** 咨询: a question or complaint about an order */
  SeekAdviceFrom: page<{ orderCode: string }>(() => import('./SeekAdviceFrom')),
  /** 物流评价 */
  LogisticsEvaluation: page<{ orderCode: string; PorderCode?: string }>(
    () => import('./LogisticsEvaluation'),
    { inside: true },
  ),
};
