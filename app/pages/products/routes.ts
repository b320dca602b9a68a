import type { Page } from '../../core/router/registry';

/** The catalogue. */
export const productRoutes = {
  GoodsDetail: {
    load: () => import('./GoodsDetail'),
    headerShown: false,
    recordOf: ({ productId, variantId = productId, orgId, activityProductId = '' }) =>
      `${variantId}-${orgId}-${activityProductId}`,
  },
  ProductMall: { load: () => import('./ProductMall'), headerShown: false },
  Search: { load: () => import('./Search'), headerShown: false },
  SearchResult: { load: () => import('./SearchResult'), headerShown: false },
} satisfies Record<string, Page>;
