import type { Id } from '../../api/records/common';
import { page } from '../../core/router/registry';

/** Promotions, activities of agents and stores, their posters, booths and display material. */
export const marketingRoutes = {
  MarketingActivityList: page(() => import('./MarketingActivityList')),
  MarketingDetail: page<{ id: Id }>(() => import('./MarketingDetail')),
  MarketingDistributor: page<{ id: Id }>(() => import('./MarketingDistributor')),
  AgentMarketActivity: page(() => import('./AgentMarketActivity')),
  AddAgentMarketActivity: page<{ type: 'add' | 'edit' | 'check'; id?: Id }>(
    () => import('./AddAgentMarketActivity'),
    { recordOf: 'id' },
  ),
  CheckAgentMarketActivity: page<{ id: Id }>(() => import('./CheckAgentMarketActivity'), {
    recordOf: 'id',
  }),
  WriteOffAgentMarketActivity: page<{ id: Id }>(() => import('./WriteOffAgentMarketActivity'), {
    recordOf: 'id',
  }),
  ResourceCashing: page<{ id: Id }>(() => import('./ResourceCashing'), { recordOf: 'id' }),
  AddSpecialtyMarketActivity: page<import('./specialty/load').ActivityParams>(
    () => import('./AddSpecialtyMarketActivity'),
  ),
  SpecialtyMarketActivity: page<{ status: string }>(() => import('./SpecialtyMarketActivity')),
  SelectActivityTemplate: page<import('./posters/poster').PosterParams>(
    () => import('./SelectActivityTemplate'),
    { inside: true },
  ),
  PosterPreview: page<
    Partial<import('./posters/poster').PosterParams> & { templateId: Id; activityTypeName: string }
  >(() => import('./PosterPreview'), { inside: true }),
  EditPosterContent: page<
    Partial<import('./posters/poster').PosterParams> & {
      previewCallBack: (texts: import('./posters/poster').PosterTexts) => void;
    }
  >(() => import('./EditPosterContent'), { inside: true }),
  SalesRebate: page<{
    id: Id;
    checkStatusShow?: Id;
    reviewStatusShow?: Id;
  }>(() => import('./SalesRebate'), { recordOf: 'id' }),
  ActivityFeedback: page<{ id: Id; activityLabelId: Id }>(() => import('./ActivityFeedback'), {
    recordOf: 'id',
  }),
  CustomPoster: page<Partial<import('./posters/poster').PosterParams>>(
    () => import('./CustomPoster'),
    {
      inside: true,
    },
  ),
  TemplatePolicyDetails: page<{ imgUrl?: string; showButton: boolean; id?: Id }>(
    () => import('./TemplatePolicyDetails'),
    { inside: true },
  ),
  SharePoster: page<{ imgUrl: string }>(() => import('./SharePoster'), { inside: true }),
  PurchasePlanList: page(() => import('./PurchasePlanList')),
  SubmitReportDetail: page<{ sourceId: Id; type: 'view' | 'hidden' }>(
    () => import('./SubmitReportDetail'),
    { recordOf: 'sourceId' },
  ),
  TakeGoodList: page(() => import('./TakeGoodList')),
  TakeGoodDetail: page<{ sourceId: Id; type: 'view' | 'hidden' }>(
    () => import('./TakeGoodDetail'),
    { recordOf: 'sourceId' },
  ),
  ExhibitionList: page(() => import('./ExhibitionList')),
  ExhibitionDetail: page<{ id: Id }>(() => import('./ExhibitionDetail'), { recordOf: 'id' }),
  ExhibitionExtend: page<import('./ExhibitionExtend').Params>(() => import('./ExhibitionExtend'), {
    recordOf: 'id',
  }),
};
