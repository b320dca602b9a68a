import type { Params } from '../../core/NavigationService';
import type { Page } from '../../core/router/registry';

const recordOf = ({ id }: Params) => `${id}`;

/** What the dealer has sold, has to decide on, and has to send. */
export const salesRoutes = {
  Salesorder: { load: () => import('./Salesorder'), headerShown: false },
  ElectronicReceipt: {
    load: () => import('./ElectronicReceipt'),
    headerShown: false,
    inside: true,
  },
  RetailOrderDetails: {
    load: () => import('./RetailOrderDetails'),
    headerShown: false,
    recordOf,
  },
  FxOrderDetails: { load: () => import('./FxOrderDetails'), headerShown: false, recordOf },
  Orderdetails: { load: () => import('./Orderdetails'), headerShown: false, recordOf },
  Orderreview: { load: () => import('./Orderreview'), headerShown: false },
  NewTheorderdetails: {
    load: () => import('./NewTheorderdetails'),
    headerShown: false,
    recordOf,
  },
  ChannelOrderDetails: {
    load: () => import('./ChannelOrderDetails'),
    headerShown: false,
    recordOf,
  },
  SalesDelivery: { load: () => import('./SalesDelivery'), headerShown: false },
  SalesOrderOutbound: { load: () => import('./SalesOrderOutbound'), headerShown: false },
} satisfies Record<string, Page>;
