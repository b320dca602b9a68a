import type { Page } from '../../core/router/registry';

/** What the dealer buys, from the order to the shelf. */
export const purchaseRoutes = {
  OrderList: { load: () => import('./OrderList'), headerShown: false },
  NewOrderDetail: { load: () => import('./NewOrderDetail'), headerShown: false },
  EOrderDetail: { load: () => import('./EOrderDetail'), headerShown: false },
  POrderDetail: { load: () => import('./POrderDetail'), headerShown: false },
  Ordercancel: { load: () => import('./Ordercancel'), headerShown: false },
  OrderDetail: { load: () => import('./OrderDetail'), headerShown: false },
  FxDirectOrderList: { load: () => import('./FxDirectOrderList'), headerShown: false },
  RoutineOrderList: { load: () => import('./RoutineOrderList'), headerShown: false },
  OrderEvaluationList: { load: () => import('./OrderEvaluationList'), headerShown: false },
  AuditOrderList: { load: () => import('./AuditOrderList'), headerShown: false },
  AuditOrderDetail: { load: () => import('./AuditOrderDetail'), headerShown: false },
  ChannelPurchaseOrder: { load: () => import('./ChannelPurchaseOrder'), headerShown: false },
  NewChannelPurchaseDetail: {
    load: () => import('./NewChannelPurchaseDetail'),
    headerShown: false,
  },
  PurchaseShopDetail: { load: () => import('./PurchaseShopDetail'), headerShown: false },
  SelectCustomer: { load: () => import('./SelectCustomer'), headerShown: false },
  OnlineRetailersOrderDetail: {
    load: () => import('./OnlineRetailersOrderDetail'),
    headerShown: false,
  },
  OnlineRetailersOrderInvoice: {
    load: () => import('./OnlineRetailersOrderInvoice'),
    headerShown: false,
  },
  OnlineRetailersOrderProgress: {
    load: () => import('./OnlineRetailersOrderProgress'),
    headerShown: false,
  },
  OnlineRetailersOrderQuery: {
    load: () => import('./OnlineRetailersOrderQuery'),
    headerShown: false,
  },
  OnlineRetailersWorkOrdersResult: {
    load: () => import('./OnlineRetailersWorkOrdersResult'),
    headerShown: false,
  },
  VelmoraReturnOrderList: { load: () => import('./VelmoraReturnOrderList'), headerShown: false },
  VelmoraReturnOrderDetail: {
    load: () => import('./VelmoraReturnOrderDetail'),
    headerShown: false,
  },
} satisfies Record<string, Page>;
