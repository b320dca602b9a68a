import type { Id } from '../../api/records/common';
import { page } from '../../core/router/registry';

/** Promotions, activities and display material. */
export const marketingRoutes = {
  /** 营销活动查询 */
  MarketingActivityList: page(() => import('./MarketingActivityList')),
  /** 营销活动详情 */
  MarketingDetail: page<{ id: Id }>(() => import('./MarketingDetail')),
  /** 参与分销商 */
  MarketingDistributor: page<{ id: Id }>(() => import('./MarketingDistributor')),
  /** 市场活动 */
  AgentMarketActivity: page(() => import('./AgentMarketActivity')),
  /** 新增代理商市场活动, 编辑代理商市场活动 */
  AddAgentMarketActivity: page<{ type: 'add' | 'edit' | 'check'; id?: Id }>(
    () => import('./AddAgentMarketActivity'),
    { recordOf: 'id' },
  ),
  /** 查看代理商市场活动 */
  CheckAgentMarketActivity: page<{ id: Id }>(() => import('./CheckAgentMarketActivity'), {
    recordOf: 'id',
  }),
  /** 核销市场活动 */
  WriteOffAgentMarketActivity: page<{ id: Id }>(() => import('./WriteOffAgentMarketActivity'), {
    recordOf: 'id',
  }),
  /** 代理商活动核销 */
  ResourceCashing: page<{ id: Id }>(() => import('./ResourceCashing'), { recordOf: 'id' }),
  /** 创建专卖店活动 */
  AddSpecialtyMarketActivity: page<import('./specialty/load').ActivityParams>(
    () => import('./AddSpecialtyMarketActivity'),
  ),
  /** 专卖店活动 */
  SpecialtyMarketActivity: page<{ status: string }>(() => import('./SpecialtyMarketActivity')),
  /** 选择活动模板 */
  SelectActivityTemplate: page<import('./posters/poster').PosterParams>(
    () => import('./SelectActivityTemplate'),
    { inside: true },
  ),
  /** 海报预览 */
  PosterPreview: page<
    Partial<import('./posters/poster').PosterParams> & { templateId: Id; activityTypeName: string }
  >(() => import('./PosterPreview'), { inside: true }),
  /** 海报内容编辑 */
  EditPosterContent: page<
    Partial<import('./posters/poster').PosterParams> & {
      previewCallBack: (texts: import('./posters/poster').PosterTexts) => void;
    }
  >(() => import('./EditPosterContent'), { inside: true }),
  /** 销售返利 */
  SalesRebate: page<{
    id: Id;
    checkStatusShow?: Id;
    reviewStatusShow?: Id;
  }>(() => import('./SalesRebate'), { recordOf: 'id' }),
  /** 活动反馈 */
  ActivityFeedback: page<{ id: Id; activityLabelId: Id }>(() => import('./ActivityFeedback'), {
    recordOf: 'id',
  }),
  /** 自定义海报 */
  CustomPoster: page<Partial<import('./posters/poster').PosterParams>>(
    () => import('./CustomPoster'),
    {
      inside: true,
    },
  ),
  /** 模板政策详情 */
  TemplatePolicyDetails: page<{ imgUrl?: string; showButton: boolean; id?: Id }>(
    () => import('./TemplatePolicyDetails'),
    { inside: true },
  ),
  /** 分享海报 */
  SharePoster: page<{ imgUrl: string }>(() => import('./SharePoster'), { inside: true }),
  /** 终包采购计划 */
  PurchasePlanList: page(() => import('./PurchasePlanList')),
  /** 采购计划提报 */
  SubmitReportDetail: page<{ sourceId: Id; type: 'view' | 'hidden' }>(
    () => import('./SubmitReportDetail'),
    { recordOf: 'sourceId' },
  ),
  /** 终包收货 */
  TakeGoodList: page(() => import('./TakeGoodList')),
  /** 收货详情: of display material */
  TakeGoodDetail: page<{ sourceId: Id; type: 'view' | 'hidden' }>(
    () => import('./TakeGoodDetail'),
    { recordOf: 'sourceId' },
  ),
  /** 展台需求提报 */
  ExhibitionList: page(() => import('./ExhibitionList')),
  /** 展台需求提报详情 */
  ExhibitionDetail: page<{ id: Id }>(() => import('./ExhibitionDetail'), { recordOf: 'id' }),
  /** 展台需求提报新增, 展台需求提报编辑, 展台需求提报查看 */
  ExhibitionExtend: page<import('./ExhibitionExtend').Params>(() => import('./ExhibitionExtend'), {
    recordOf: 'id',
  }),
};
