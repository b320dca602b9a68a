import type { Id } from '../../api/records/common';
import { paramsKey } from '../../core/router/params';
import { page } from '../../core/router/registry';

/** No link can open these pages. */
const inside = { inside: true };

/** Pages with special prices: for building sites, packages, offers and activities. */
export const zoneRoutes = {
  /** 选择工程项目 */
  SelectEngineeringProject: page<import('./SelectEngineeringProject').Params>(
    () => import('./SelectEngineeringProject'),
    inside,
  ),
  /** 工程机 */
  EngineeringList: page(() => import('./EngineeringList'), { title: '工程机' }),
  /** 套购 */
  ArbitrageList: page(() => import('./ArbitrageList'), { title: '套购' }),
  /** 等级机 */
  PreferentialList: page(() => import('./PreferentialList'), { title: '等级机' }),
  /** 已选商品 */
  OrderGoodsList: page<import('./OrderGoodsList').Params>(() => import('./OrderGoodsList'), inside),
  /** 定制商品 */
  CustomizeProductDetail: page<{ modelId: Id }>(() => import('./CustomizeProductDetail'), {
    title: '定制商品',
  }),
  /** 样机专享 */
  PrototypeZone: page(() => import('./PrototypeZone'), { title: '样机专享' }),
  /** 工程报备: all reports */
  EngineeringReportList: page(() => import('./EngineeringReportList'), { title: '工程报备' }),
  /** 工程报备: one report */
  EngineeringReportDetail: page<{ id: Id }>(() => import('./EngineeringReportDetail'), {
    title: '工程报备',
  }),
  /** 新增工程报备 */
  EngineeringReportAdd: page<{ id?: Id }>(() => import('./EngineeringReportAdd'), {
    title: '新增工程报备',
  }),
  /** 产品需求: of a 工程报备 */
  AddProductDemand: page<import('./AddProductDemand').Params>(
    () => import('./AddProductDemand'),
    inside,
  ),
  /** 活动专区 */
  Activity: page<{ activityName?: string }>(() => import('./Activity'), { title: '活动专区' }),
  /** 认购 */
  Subscription: page<import('./Subscription').Params>(() => import('./Subscription'), {
    title: '认购',
    ...inside,
    // The page may already be open for another claim.
    recordOf: paramsKey,
  }),
  /** 确认认购 */
  ConfirmSubscription: page<import('./ConfirmSubscription').Params>(
    () => import('./ConfirmSubscription'),
    {
      title: '确认认购',
      ...inside,
    },
  ),
  /** 确认支付: the deposits of several claims */
  ConfirmPayPage: page<import('./ConfirmPayPage').Params>(() => import('./ConfirmPayPage'), {
    title: '确认支付',
    ...inside,
  }),
  /** 认购结果 */
  MyRushPurchase: page(() => import('./MyRushPurchase'), { title: '认购结果' }),
  /** 分销的认购 */
  FxSubscriptionList: page(() => import('./FxSubscriptionList'), { title: '分销的认购' }),
};
