import type { Params } from '../core/NavigationService';
import type { Pages } from '../core/router/registry';
import { accountRoutes } from './accounts/routes';
import { customerRoutes } from './customers/routes';
import { deliveryRoutes } from './delivery/routes';
import { fieldworkRoutes } from './fieldwork/routes';
import { financeRoutes } from './finance/routes';
import * as Home from './home/Home';
import { homeRoutes } from './home/routes';
import { inventoryRoutes } from './inventory/routes';
import { mallRoutes } from './mall/routes';
import { marketingRoutes } from './marketing/routes';
import { messageRoutes } from './messages/routes';
import { orderingRoutes } from './ordering/routes';
import { paymentRoutes } from './payment/routes';
import { productRoutes } from './products/routes';

import { purchaseRoutes } from './purchases/routes';
import { reportRoutes } from './reports/routes';
import { retailRoutes } from './retail/routes';
import { returnRoutes } from './returns/routes';
import { salesRoutes } from './sales/routes';
import { sampleRoutes } from './samples/routes';
import { serviceRoutes } from './service/routes';
import { sharedRoutes } from './shared/routes';
import { storeRoutes } from './stores/routes';
import { zoneRoutes } from './zones/routes';

/** Every page of the app by its route name; each area lists its own. */
export const areaPages = {
  ...sharedRoutes,
  ...accountRoutes,
  ...customerRoutes,
  ...deliveryRoutes,
  ...fieldworkRoutes,
  ...financeRoutes,
  ...homeRoutes,
  ...inventoryRoutes,
  ...mallRoutes,
  ...marketingRoutes,
  ...messageRoutes,
  ...orderingRoutes,
  ...paymentRoutes,
  ...productRoutes,
  ...reportRoutes,
  ...purchaseRoutes,
  ...retailRoutes,
  ...returnRoutes,
  ...salesRoutes,
  ...sampleRoutes,
  ...serviceRoutes,
  ...storeRoutes,
  ...zoneRoutes,
};

/** Required here instead of imported, so that builds without these pages don't contain their code. */
export const devPages: Pages =
  process.env.EXPO_PUBLIC_DEV_PAGES === '1' ? require('./dev/routes').devPages : {};

/** The pages of the tab bar, from left to right. */
export const tabs = {
  // Loaded at the start. All other pages are loaded later.
  /** 首页 */
  home: { load: async () => Home },
  /** 任务 */
  task: { load: () => import('./home/Task') },
  /** 采购 */
  procurement: { load: () => import('./zones/Procurement') },
  /** 会场 */
  Renovation: { load: () => import('./home/Renovation') },
  /** 我的 */
  me: { load: () => import('./accounts/MineTab') },
};

/** Pages of a typical order. Once one of them is opened, the others are loaded in advance. */
export const orderFlow: (keyof typeof areaPages)[] = [
  ...(['Search', 'GoodsDetail', 'cart', 'Orderconfirmation', 'FxOrderconfirmation'] as const),
  ...(['MultiplePay', 'OrderSuccess', 'OrderList', 'PublicWebview'] as const),
];

type Registered = {
  [name in keyof typeof areaPages]: NonNullable<(typeof areaPages)[name]['reads']>;
} & { [name in keyof typeof tabs | 'MainTab']: Params };

declare module '../core/NavigationService' {
  interface RouteTable extends Registered {}
}
