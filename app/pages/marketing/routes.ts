import type { Page } from '../../core/router/registry';

/** Activities of agents and stores, and what the maker gives them for their shops. */
export const marketingRoutes = {
  MarketingActivityList: { load: () => import('./MarketingActivityList'), headerShown: false },
  MarketingDetail: { load: () => import('./MarketingDetail'), headerShown: false },
  MarketingDistributor: { load: () => import('./MarketingDistributor'), headerShown: false },
} satisfies Record<string, Page>;
