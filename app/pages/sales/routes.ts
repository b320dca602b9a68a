import { page } from '../../core/router/registry';

/** What the dealer has sold, has to decide on, and has to send. */
export const salesRoutes = {
  Salesorder: page(() => import('./Salesorder')),
  ElectronicReceipt: page(() => import('./ElectronicReceipt'), { inside: true }),
  RetailOrderDetails: page(() => import('./RetailOrderDetails'), { recordOf: 'id' }),
  FxOrderDetails: page(() => import('./FxOrderDetails'), { recordOf: 'id' }),
  Orderdetails: page(() => import('./Orderdetails'), { recordOf: 'id' }),
  Orderreview: page(() => import('./Orderreview')),
  NewTheorderdetails: page(() => import('./NewTheorderdetails'), { recordOf: 'id' }),
  ChannelOrderDetails: page(() => import('./ChannelOrderDetails'), { recordOf: 'id' }),
  SalesDelivery: page(() => import('./SalesDelivery')),
  SalesOrderOutbound: page(() => import('./SalesOrderOutbound')),
};
