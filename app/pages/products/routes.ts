import type { Id } from '../../api/records/common';
import type { EvaluationProduct } from '../../api/records/evaluations';
import type { Params } from '../../core/NavigationService';
import { page } from '../../core/router/registry';

/** Key of the pages whose products all belong to one order. */
const orderNoOf = ({ productList }: Params) =>
  (productList as EvaluationProduct[] | undefined)?.[0]?.orderNo ?? '';

/** The catalogue, and the evaluations of its products. */
export const productRoutes = {
  AppendEvaluation: page<import('./evaluation/publish').EvaluationParams>(
    () => import('./AppendEvaluation'),
    { inside: true, recordOf: orderNoOf },
  ),
  Favorites: page(() => import('./Favorites'), { title: '收藏夹' }),
  GoodsDetail: page<import('./goods/records').GoodsParams>(() => import('./GoodsDetail'), {
    recordOf: ({ productId, variantId = productId, orgId, activityProductId = '' }) =>
      `${variantId}-${orgId}-${activityProductId}`,
  }),
  GoodsEvaluation: page<import('./evaluation/publish').EvaluationParams>(
    () => import('./GoodsEvaluation'),
    { inside: true, recordOf: orderNoOf },
  ),
  GoodsEvaluationDetail: page<{ id: Id }>(() => import('./GoodsEvaluationDetail'), {
    recordOf: 'id',
  }),
  GoodsEvaluationList: page<{ productId: Id }>(() => import('./GoodsEvaluationList'), {
    recordOf: 'productId',
  }),
  NewMyEvaluation: page<import('./NewMyEvaluation').Params>(() => import('./NewMyEvaluation'), {
    recordOf: orderNoOf,
  }),
  ProductMall: page(() => import('./ProductMall')),
  Search: page(() => import('./Search')),
  SearchResult: page<{ keyword: string }>(() => import('./SearchResult')),
  VideoExplanation: page<import('../../api/records/products').Explanations>(
    () => import('./VideoExplanation'),
    { inside: true },
  ),
};
