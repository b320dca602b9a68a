import type { Id } from '../../api/records/common';
import { page } from '../../core/router/registry';

export const salesRoutes = {
  /** 销售订单查询 */
  Salesorder: page<import('./Salesorder').Params>(() => import('./Salesorder')),
  /** 电子小票 */
  ElectronicReceipt: page<{ url: string }>(() => import('./ElectronicReceipt'), { inside: true }),
  /** 销售订单详情: a sale to an end user */
  RetailOrderDetails: page<{ id: Id }>(() => import('./RetailOrderDetails'), { recordOf: 'id' }),
  /** 销售订单详情: a sale to a distributor */
  FxOrderDetails: page<{ id: Id }>(() => import('./FxOrderDetails'), { recordOf: 'id' }),
  /** 销售订单详情: any other sale */
  Orderdetails: page<{ id: Id }>(() => import('./Orderdetails'), { recordOf: 'id' }),
  /** 分销订单审核: the orders to this agent */
  Orderreview: page(() => import('./Orderreview')),
  /** 分销订单审核: one order to this agent */
  NewTheorderdetails: page<{ id: Id }>(() => import('./NewTheorderdetails'), { recordOf: 'id' }),
  /** 样机订单审核 */
  ChannelOrderDetails: page<{ id: Id }>(() => import('./ChannelOrderDetails'), { recordOf: 'id' }),
  /** 销售出库 */
  SalesDelivery: page(() => import('./SalesDelivery')),
  /** 销售出库单 */
  SalesOrderOutbound: page<import('./outbound/outbound').Params>(
    () => import('./SalesOrderOutbound'),
    { inside: true },
  ),
};
