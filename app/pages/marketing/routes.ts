import { page } from '../../core/router/registry';

/** Activities of agents and stores, and what the maker gives them for their shops. */
export const marketingRoutes = {
  MarketingActivityList: page(() => import('./MarketingActivityList')),
  MarketingDetail: page(() => import('./MarketingDetail')),
  MarketingDistributor: page(() => import('./MarketingDistributor')),
  AgentMarketActivity: page(() => import('./AgentMarketActivity')),
  AddAgentMarketActivity: page(() => import('./AddAgentMarketActivity'), { recordOf: 'id' }),
  CheckAgentMarketActivity: page(() => import('./CheckAgentMarketActivity'), { recordOf: 'id' }),
  WriteOffAgentMarketActivity: page(() => import('./WriteOffAgentMarketActivity'), {
    recordOf: 'id',
  }),
  ResourceCashing: page(() => import('./ResourceCashing'), { recordOf: 'id' }),
  AddSpecialtyMarketActivity: page(() => import('./AddSpecialtyMarketActivity')),
  SpecialtyMarketActivity: page(() => import('./SpecialtyMarketActivity')),
  SelectActivityTemplate: page(() => import('./SelectActivityTemplate'), { inside: true }),
  PosterPreview: page(() => import('./PosterPreview'), { inside: true }),
  EditPosterContent: page(() => import('./EditPosterContent'), { inside: true }),
  SalesRebate: page(() => import('./SalesRebate'), { recordOf: 'id' }),
  ActivityFeedback: page(() => import('./ActivityFeedback'), { recordOf: 'id' }),
  CustomPoster: page(() => import('./CustomPoster'), { inside: true }),
  TemplatePolicyDetails: page(() => import('./TemplatePolicyDetails'), { inside: true }),
  SharePoster: page(() => import('./SharePoster'), { inside: true }),
  PurchasePlanList: page(() => import('./PurchasePlanList')),
  SubmitReportDetail: page(() => import('./SubmitReportDetail'), { recordOf: 'sourceId' }),
  TakeGoodList: page(() => import('./TakeGoodList')),
  TakeGoodDetail: page(() => import('./TakeGoodDetail'), { recordOf: 'sourceId' }),
  ExhibitionList: page(() => import('./ExhibitionList')),
  ExhibitionDetail: page(() => import('./ExhibitionDetail'), { recordOf: 'id' }),
  ExhibitionExtend: page(() => import('./ExhibitionExtend'), { recordOf: 'id' }),
};
