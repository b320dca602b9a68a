import type { Id } from '../../api/records/common';
import { page } from '../../core/router/registry';

/** The dealer's purchases, from the order to the receipt of the goods. */
export const purchaseRoutes = {
  /** 采购订单 */
  OrderList: page(() => import('./OrderList')),
  /** 订单详情: an order from the maker */
  NewOrderDetail: page<{ id: Id }>(() => import('./NewOrderDetail')),
  /** 订单详情: an order from the maker for a building site */
  EOrderDetail: page<{ id: Id }>(() => import('./EOrderDetail')),
  /** 订单详情: display samples from the maker */
  POrderDetail: page<{ id: Id }>(() => import('./POrderDetail')),
  /** 取消订单 */
  Ordercancel: page<import('./Ordercancel').Params>(() => import('./Ordercancel'), {
    inside: true,
  }),
  /** 订单详情: from "分销直采", "澜岳常规订单" and "订单评价" */
  OrderDetail: page<{ id: Id }>(() => import('./OrderDetail')),
  /** 分销直采 */
  FxDirectOrderList: page(() => import('./FxDirectOrderList')),
  /** 澜岳常规订单 */
  RoutineOrderList: page(() => import('./RoutineOrderList')),
  /** 订单评价 */
  OrderEvaluationList: page(() => import('./OrderEvaluationList')),
  /** 分销订单审核: direct purchases from the maker */
  AuditOrderList: page(() => import('./AuditOrderList')),
  /** 订单详情: a direct purchase of a distributor, to be reviewed */
  AuditOrderDetail: page<{ id: Id; where: string }>(() => import('./AuditOrderDetail')),
  /** 渠道订单 */
  ChannelPurchaseOrder: page(() => import('./ChannelPurchaseOrder')),
  /** 订单详情: a distributor's order from its agent */
  NewChannelPurchaseDetail: page<{ id: Id }>(() => import('./NewChannelPurchaseDetail')),
  /** 采购入库: one purchase */
  PurchaseShopDetail: page<{ id: Id; b2bOrderNumber?: string }>(
    () => import('./PurchaseShopDetail'),
    { inside: true },
  ),
  /** 查找客户 */
  SelectCustomer: page<import('./SelectCustomer').Params>(() => import('./SelectCustomer')),
  /** 订单详情: an end user's order in an online shop */
  OnlineRetailersOrderDetail: page<import('./OnlineRetailersOrderDetail').Params>(
    () => import('./OnlineRetailersOrderDetail'),
  ),
  /** 查看发票: of an order in an online shop */
  OnlineRetailersOrderInvoice: page<{ orderCode: string }>(
    () => import('./OnlineRetailersOrderInvoice'),
  ),
  /** 发货进度: of an order in an online shop */
  OnlineRetailersOrderProgress: page<import('./OnlineRetailersOrderProgress').OnlineOrderProgress>(
    () => import('./OnlineRetailersOrderProgress'),
  ),
  /** 电商订单查询 */
  OnlineRetailersOrderQuery: page(() => import('./OnlineRetailersOrderQuery')),
  /** 电商工单查询 */
  OnlineRetailersWorkOrdersResult: page<Partial<import('./workOrderQuery').Query>>(
    () => import('./OnlineRetailersWorkOrdersResult'),
  ),
  /** 澜岳退货明细 */
  VelmoraReturnOrderList: page(() => import('./VelmoraReturnOrderList')),
  /** 退货详情 */
  VelmoraReturnOrderDetail: page<import('./VelmoraReturnOrderDetail').Params>(
    () => import('./VelmoraReturnOrderDetail'),
  ),
};
