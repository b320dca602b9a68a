import type { Id } from '../../api/records/common';
import type { EvaluationProduct } from '../../api/records/evaluations';
import type { Params } from '../../core/NavigationService';
import { page } from '../../core/router/registry';

/** All products that a page is opened with are of one order. */
const ofOrder = ({ productList }: Params) =>
  (productList as EvaluationProduct[] | undefined)?.[0]?.orderNo ?? '';

/** The catalogue, and what dealers think of it. */
export const productRoutes = {
  AppendEvaluation: page<import('./evaluation/publish').EvaluationParams>(
    () => import('./AppendEvaluation'),
    { inside: true, recordOf: ofOrder },
  ),
  Favorites: page(() => import('./Favorites'), { title: '收藏夹' }),
  GoodsDetail: page<import('./goods/records').GoodsParams>(() => import('./GoodsDetail'), {
    recordOf: ({ productId, variantId = productId, orgId, activityProductId = '' }) =>
      `${variantId}-${orgId}-${activityProductId}`,
  }),
  GoodsEvaluation: page<import('./evaluation/publish').EvaluationParams>(
    () => import('./GoodsEvaluation'),
    { inside: true, recordOf: ofOrder },
  ),
  GoodsEvaluationDetail: page<{ id: Id }>(() => import('./GoodsEvaluationDetail'), {
    recordOf: 'id',
  }),
  GoodsEvaluationList: page<{ productId: Id }>(() => import('./GoodsEvaluationList'), {
    recordOf: 'productId',
  }),
  NewMyEvaluation: page<import('./NewMyEvaluation').Params>(() => import('./NewMyEvaluation'), {
    recordOf: ofOrder,
  }),
  ProductMall: page(() => import('./ProductMall')),
  Search: page(() => import('./Search')),
  SearchResult: page<{ keyword: string }>(() => import('./SearchResult')),
  VideoExplanation: page<import('../../api/records/products').Explanations>(
    () => import('./VideoExplanation'),
    { inside: true },
  ),
};
