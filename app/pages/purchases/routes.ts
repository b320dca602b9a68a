import { page } from '../../core/router/registry';

/** What the dealer buys, from the order to the shelf. */
export const purchaseRoutes = {
  OrderList: page(() => import('./OrderList')),
  NewOrderDetail: page(() => import('./NewOrderDetail')),
  EOrderDetail: page(() => import('./EOrderDetail')),
  POrderDetail: page(() => import('./POrderDetail')),
  Ordercancel: page(() => import('./Ordercancel')),
  OrderDetail: page(() => import('./OrderDetail')),
  FxDirectOrderList: page(() => import('./FxDirectOrderList')),
  RoutineOrderList: page(() => import('./RoutineOrderList')),
  OrderEvaluationList: page(() => import('./OrderEvaluationList')),
  AuditOrderList: page(() => import('./AuditOrderList')),
  AuditOrderDetail: page(() => import('./AuditOrderDetail')),
  ChannelPurchaseOrder: page(() => import('./ChannelPurchaseOrder')),
  NewChannelPurchaseDetail: page(() => import('./NewChannelPurchaseDetail')),
  PurchaseShopDetail: page(() => import('./PurchaseShopDetail')),
  SelectCustomer: page(() => import('./SelectCustomer')),
  OnlineRetailersOrderDetail: page(() => import('./OnlineRetailersOrderDetail')),
  OnlineRetailersOrderInvoice: page(() => import('./OnlineRetailersOrderInvoice')),
  OnlineRetailersOrderProgress: page(() => import('./OnlineRetailersOrderProgress')),
  OnlineRetailersOrderQuery: page(() => import('./OnlineRetailersOrderQuery')),
  OnlineRetailersWorkOrdersResult: page(() => import('./OnlineRetailersWorkOrdersResult')),
  VelmoraReturnOrderList: page(() => import('./VelmoraReturnOrderList')),
  VelmoraReturnOrderDetail: page(() => import('./VelmoraReturnOrderDetail')),
};
