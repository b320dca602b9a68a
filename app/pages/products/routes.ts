import type { EvaluationProduct } from '../../api/records/evaluations';
import type { Params } from '../../core/NavigationService';
import type { Page } from '../../core/router/registry';

/** All products that a page is opened with are of one order. */
const ofOrder = ({ productList }: Params) =>
  (productList as EvaluationProduct[] | undefined)?.[0]?.orderNo ?? '';

/** The catalogue, and what dealers think of it. */
export const productRoutes = {
  AppendEvaluation: {
    load: () => import('./AppendEvaluation'),
    headerShown: false,
    recordOf: ofOrder,
  },
  Favorites: { load: () => import('./Favorites'), title: '收藏夹', headerShown: false },
  GoodsDetail: {
    load: () => import('./GoodsDetail'),
    headerShown: false,
    recordOf: ({ productId, variantId = productId, orgId, activityProductId = '' }) =>
      `${variantId}-${orgId}-${activityProductId}`,
  },
  GoodsEvaluation: {
    load: () => import('./GoodsEvaluation'),
    headerShown: false,
    recordOf: ofOrder,
  },
  GoodsEvaluationDetail: {
    load: () => import('./GoodsEvaluationDetail'),
    headerShown: false,
    recordOf: ({ id }) => `${id}`,
  },
  GoodsEvaluationList: {
    load: () => import('./GoodsEvaluationList'),
    headerShown: false,
    recordOf: ({ productId }) => `${productId}`,
  },
  NewMyEvaluation: {
    load: () => import('./NewMyEvaluation'),
    headerShown: false,
    recordOf: ofOrder,
  },
  ProductMall: { load: () => import('./ProductMall'), headerShown: false },
  Search: { load: () => import('./Search'), headerShown: false },
  SearchResult: { load: () => import('./SearchResult'), headerShown: false },
  VideoExplanation: {
    load: () => import('./VideoExplanation'),
    headerShown: false,
    inside: true,
  },
} satisfies Record<string, Page>;
