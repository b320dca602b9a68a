import type { Id } from '../../api/records/common';
import { page } from '../../core/router/registry';

/** The dealer's purchases, from the order to the receipt of the goods. */
export const purchaseRoutes = {
  OrderList: page(() => import('./OrderList')),
  NewOrderDetail: page<{ id: Id }>(() => import('./NewOrderDetail')),
  EOrderDetail: page<{ id: Id }>(() => import('./EOrderDetail')),
  POrderDetail: page<{ id: Id }>(() => import('./POrderDetail')),
  Ordercancel: page<import('./Ordercancel').Params>(() => import('./Ordercancel'), {
    inside: true,
  }),
  OrderDetail: page<{ id: Id }>(() => import('./OrderDetail')),
  FxDirectOrderList: page(() => import('./FxDirectOrderList')),
  RoutineOrderList: page(() => import('./RoutineOrderList')),
  OrderEvaluationList: page(() => import('./OrderEvaluationList')),
  AuditOrderList: page(() => import('./AuditOrderList')),
  AuditOrderDetail: page<{ id: Id; where: string }>(() => import('./AuditOrderDetail')),
  ChannelPurchaseOrder: page(() => import('./ChannelPurchaseOrder')),
  NewChannelPurchaseDetail: page<{ id: Id }>(() => import('./NewChannelPurchaseDetail')),
  PurchaseShopDetail: page<{ id: Id; b2bOrderNumber: string }>(
    () => import('./PurchaseShopDetail'),
    { inside: true },
  ),
  SelectCustomer: page<import('./SelectCustomer').Params>(() => import('./SelectCustomer')),
  OnlineRetailersOrderDetail: page<import('./OnlineRetailersOrderDetail').Params>(
    () => import('./OnlineRetailersOrderDetail'),
  ),
  OnlineRetailersOrderInvoice: page<{ orderCode: string }>(
    () => import('./OnlineRetailersOrderInvoice'),
  ),
  OnlineRetailersOrderProgress: page<import('./OnlineRetailersOrderProgress').OnlineOrderProgress>(
    () => import('./OnlineRetailersOrderProgress'),
  ),
  OnlineRetailersOrderQuery: page(() => import('./OnlineRetailersOrderQuery')),
  OnlineRetailersWorkOrdersResult: page<Partial<import('./workOrderQuery').Query>>(
    () => import('./OnlineRetailersWorkOrdersResult'),
  ),
  VelmoraReturnOrderList: page(() => import('./VelmoraReturnOrderList')),
  VelmoraReturnOrderDetail: page<import('./VelmoraReturnOrderDetail').Params>(
    () => import('./VelmoraReturnOrderDetail'),
  ),
};
