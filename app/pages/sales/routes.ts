import type { Params } from '../../core/NavigationService';
import { page } from '../../core/router/registry';

const recordOf = ({ id }: Params) => `${id}`;

/** What the dealer has sold, has to decide on, and has to send. */
export const salesRoutes = {
  Salesorder: page(() => import('./Salesorder')),
  ElectronicReceipt: page(() => import('./ElectronicReceipt'), { inside: true }),
  RetailOrderDetails: page(() => import('./RetailOrderDetails'), { recordOf }),
  FxOrderDetails: page(() => import('./FxOrderDetails'), { recordOf }),
  Orderdetails: page(() => import('./Orderdetails'), { recordOf }),
  Orderreview: page(() => import('./Orderreview')),
  NewTheorderdetails: page(() => import('./NewTheorderdetails'), { recordOf }),
  ChannelOrderDetails: page(() => import('./ChannelOrderDetails'), { recordOf }),
  SalesDelivery: page(() => import('./SalesDelivery')),
  SalesOrderOutbound: page(() => import('./SalesOrderOutbound')),
};
