import type { Params } from '../../core/NavigationService';
import type { Page } from '../../core/router/registry';

const recordOf = ({ id }: Params) => `${id}`;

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
} satisfies Record<string, Page>;
