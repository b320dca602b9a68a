import type { Params } from '../../core/NavigationService';
import { page } from '../../core/router/registry';

const recordOf = ({ id }: Params) => `${id}`;
const task = ({ sourceId }: Params) => `${sourceId}`;

/** Activities of agents and stores, and what the maker gives them for their shops. */
export const marketingRoutes = {
  MarketingActivityList: page(() => import('./MarketingActivityList')),
  MarketingDetail: page(() => import('./MarketingDetail')),
  MarketingDistributor: page(() => import('./MarketingDistributor')),
  AgentMarketActivity: page(() => import('./AgentMarketActivity')),
  AddAgentMarketActivity: page(() => import('./AddAgentMarketActivity'), { recordOf }),
  CheckAgentMarketActivity: page(() => import('./CheckAgentMarketActivity'), { recordOf }),
  WriteOffAgentMarketActivity: page(() => import('./WriteOffAgentMarketActivity'), { recordOf }),
  ResourceCashing: page(() => import('./ResourceCashing'), { recordOf }),
  AddSpecialtyMarketActivity: page(() => import('./AddSpecialtyMarketActivity')),
  SpecialtyMarketActivity: page(() => import('./SpecialtyMarketActivity')),
  SelectActivityTemplate: page(() => import('./SelectActivityTemplate'), { inside: true }),
  PosterPreview: page(() => import('./PosterPreview'), { inside: true }),
  EditPosterContent: page(() => import('./EditPosterContent'), { inside: true }),
  SalesRebate: page(() => import('./SalesRebate'), { recordOf }),
  ActivityFeedback: page(() => import('./ActivityFeedback'), { recordOf }),
  CustomPoster: page(() => import('./CustomPoster'), { inside: true }),
  TemplatePolicyDetails: page(() => import('./TemplatePolicyDetails'), { inside: true }),
  SharePoster: page(() => import('./SharePoster'), { inside: true }),
  PurchasePlanList: page(() => import('./PurchasePlanList')),
  SubmitReportDetail: page(() => import('./SubmitReportDetail'), { recordOf: task }),
  TakeGoodList: page(() => import('./TakeGoodList')),
  TakeGoodDetail: page(() => import('./TakeGoodDetail'), { recordOf: task }),
  ExhibitionList: page(() => import('./ExhibitionList')),
  ExhibitionDetail: page(() => import('./ExhibitionDetail'), { recordOf }),
  ExhibitionExtend: page(() => import('./ExhibitionExtend'), { recordOf }),
};
