import type { Id } from '../../api/records/common';
import { page } from '../../core/router/registry';

/** The dealer's sales: all of them, those to be reviewed, and those to be shipped. */
export const salesRoutes = {
  Salesorder: page<import('./Salesorder').Params>(() => import('./Salesorder')),
  ElectronicReceipt: page<{ url: string }>(() => import('./ElectronicReceipt'), { inside: true }),
  RetailOrderDetails: page<{ id: Id }>(() => import('./RetailOrderDetails'), { recordOf: 'id' }),
  FxOrderDetails: page<{ id: Id }>(() => import('./FxOrderDetails'), { recordOf: 'id' }),
  Orderdetails: page<{ id: Id }>(() => import('./Orderdetails'), { recordOf: 'id' }),
  Orderreview: page(() => import('./Orderreview')),
  NewTheorderdetails: page<{ id: Id }>(() => import('./NewTheorderdetails'), { recordOf: 'id' }),
  ChannelOrderDetails: page<{ id: Id }>(() => import('./ChannelOrderDetails'), { recordOf: 'id' }),
  SalesDelivery: page(() => import('./SalesDelivery')),
  SalesOrderOutbound: page<import('./outbound/outbound').Params>(
    () => import('./SalesOrderOutbound'),
    { inside: true },
  ),
};
