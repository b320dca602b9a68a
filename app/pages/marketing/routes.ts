import type { Params } from '../../core/NavigationService';
import type { Page } from '../../core/router/registry';

const recordOf = ({ id }: Params) => `${id}`;
const task = ({ sourceId }: Params) => `${sourceId}`;

/** Activities of agents and stores, and what the maker gives them for their shops. */
export const marketingRoutes = {
  MarketingActivityList: { load: () => import('./MarketingActivityList'), headerShown: false },
  MarketingDetail: { load: () => import('./MarketingDetail'), headerShown: false },
  MarketingDistributor: { load: () => import('./MarketingDistributor'), headerShown: false },
  AgentMarketActivity: { load: () => import('./AgentMarketActivity'), headerShown: false },
  AddAgentMarketActivity: {
    load: () => import('./AddAgentMarketActivity'),
    headerShown: false,
    recordOf,
  },
  CheckAgentMarketActivity: {
    load: () => import('./CheckAgentMarketActivity'),
    headerShown: false,
    recordOf,
  },
  WriteOffAgentMarketActivity: {
    load: () => import('./WriteOffAgentMarketActivity'),
    headerShown: false,
    recordOf,
  },
  ResourceCashing: { load: () => import('./ResourceCashing'), headerShown: false, recordOf },
  AddSpecialtyMarketActivity: {
    load: () => import('./AddSpecialtyMarketActivity'),
    headerShown: false,
  },
  SpecialtyMarketActivity: { load: () => import('./SpecialtyMarketActivity'), headerShown: false },
  SelectActivityTemplate: {
    load: () => import('./SelectActivityTemplate'),
    headerShown: false,
    inside: true,
  },
  PosterPreview: { load: () => import('./PosterPreview'), headerShown: false, inside: true },
  EditPosterContent: {
    load: () => import('./EditPosterContent'),
    headerShown: false,
    inside: true,
  },
  SalesRebate: { load: () => import('./SalesRebate'), headerShown: false, recordOf },
  ActivityFeedback: { load: () => import('./ActivityFeedback'), headerShown: false, recordOf },
  CustomPoster: { load: () => import('./CustomPoster'), headerShown: false, inside: true },
  TemplatePolicyDetails: {
    load: () => import('./TemplatePolicyDetails'),
    headerShown: false,
    inside: true,
  },
  SharePoster: { load: () => import('./SharePoster'), headerShown: false, inside: true },
  PurchasePlanList: { load: () => import('./PurchasePlanList'), headerShown: false },
  SubmitReportDetail: {
    load: () => import('./SubmitReportDetail'),
    headerShown: false,
    recordOf: task,
  },
  TakeGoodList: { load: () => import('./TakeGoodList'), headerShown: false },
  TakeGoodDetail: { load: () => import('./TakeGoodDetail'), headerShown: false, recordOf: task },
  ExhibitionList: { load: () => import('./ExhibitionList'), headerShown: false },
  ExhibitionDetail: { load: () => import('./ExhibitionDetail'), headerShown: false, recordOf },
  ExhibitionExtend: { load: () => import('./ExhibitionExtend'), headerShown: false, recordOf },
} satisfies Record<string, Page>;
