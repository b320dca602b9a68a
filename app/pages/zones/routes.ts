import type { Page } from '../../core/router/registry';

const own = { headerShown: false };
/** Opened by other pages alone, with what they hand over. */
const inside = { ...own, inside: true };

/** Where the maker and agents sell at prices of their own: for building sites, in packages, under offers. */
export const zoneRoutes = {
  SelectEngineeringProject: { load: () => import('./SelectEngineeringProject'), ...inside },
  EngineeringList: { load: () => import('./EngineeringList'), title: '工程机', ...own },
  ArbitrageList: { load: () => import('./ArbitrageList'), title: '套购', ...own },
  PreferentialList: { load: () => import('./PreferentialList'), title: '等级机', ...own },
  OrderGoodsList: { load: () => import('./OrderGoodsList'), ...inside },
  CustomizeProductDetail: {
    load: () => import('./CustomizeProductDetail'),
    title: '定制商品',
    ...own,
  },
  PrototypeZone: { load: () => import('./PrototypeZone'), title: '样机专享', ...own },
  EngineeringReportList: {
    load: () => import('./EngineeringReportList'),
    title: '工程报备',
    ...own,
  },
  EngineeringReportDetail: {
    load: () => import('./EngineeringReportDetail'),
    title: '工程报备',
    ...own,
  },
  EngineeringReportAdd: {
    load: () => import('./EngineeringReportAdd'),
    title: '新增工程报备',
    ...own,
  },
  AddProductDemand: { load: () => import('./AddProductDemand'), ...inside },
  Activity: { load: () => import('./Activity'), title: '活动专区', ...own },
  Subscription: { load: () => import('./Subscription'), title: '认购', ...inside },
  ConfirmSubscription: {
    load: () => import('./ConfirmSubscription'),
    title: '确认认购',
    ...inside,
  },
  ConfirmPayPage: { load: () => import('./ConfirmPayPage'), title: '确认支付', ...inside },
  MyRushPurchase: { load: () => import('./MyRushPurchase'), title: '认购结果', ...own },
  FxSubscriptionList: { load: () => import('./FxSubscriptionList'), title: '分销的认购', ...own },
} satisfies Record<string, Page>;
