import type { Id } from '../../api/records/common';
import { paramsKey } from '../../core/router/params';
import { page } from '../../core/router/registry';

/** No link can open these pages. */
const inside = { inside: true };

/** Pages with special prices: for building sites, packages, offers and activities. */
export const zoneRoutes = {
  SelectEngineeringProject: page<import('./SelectEngineeringProject').Params>(
    () => import('./SelectEngineeringProject'),
    inside,
  ),
  EngineeringList: page(() => import('./EngineeringList'), { title: '工程机' }),
  ArbitrageList: page(() => import('./ArbitrageList'), { title: '套购' }),
  PreferentialList: page(() => import('./PreferentialList'), { title: '等级机' }),
  OrderGoodsList: page<import('./OrderGoodsList').Params>(() => import('./OrderGoodsList'), inside),
  CustomizeProductDetail: page<{ modelId: Id }>(() => import('./CustomizeProductDetail'), {
    title: '定制商品',
  }),
  PrototypeZone: page(() => import('./PrototypeZone'), { title: '样机专享' }),
  EngineeringReportList: page(() => import('./EngineeringReportList'), { title: '工程报备' }),
  EngineeringReportDetail: page<{ id: Id }>(() => import('./EngineeringReportDetail'), {
    title: '工程报备',
  }),
  EngineeringReportAdd: page<{ id?: Id }>(() => import('./EngineeringReportAdd'), {
    title: '新增工程报备',
  }),
  AddProductDemand: page<import('./AddProductDemand').Params>(
    () => import('./AddProductDemand'),
    inside,
  ),
  Activity: page<{ activityName?: string }>(() => import('./Activity'), { title: '活动专区' }),
  Subscription: page<import('./Subscription').Params>(() => import('./Subscription'), {
    title: '认购',
    ...inside,
    // The page may already be open for another claim.
    recordOf: paramsKey,
  }),
  ConfirmSubscription: page<import('./ConfirmSubscription').Params>(
    () => import('./ConfirmSubscription'),
    {
      title: '确认认购',
      ...inside,
    },
  ),
  ConfirmPayPage: page<import('./ConfirmPayPage').Params>(() => import('./ConfirmPayPage'), {
    title: '确认支付',
    ...inside,
  }),
  MyRushPurchase: page(() => import('./MyRushPurchase'), { title: '认购结果' }),
  FxSubscriptionList: page(() => import('./FxSubscriptionList'), { title: '分销的认购' }),
};
