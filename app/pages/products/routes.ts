import type { Id } from '../../api/records/common';
import type { EvaluationProduct } from '../../api/records/evaluations';
import type { Params } from '../../core/NavigationService';
import { page } from '../../core/router/registry';

/** Key of the pages whose products all belong to one order. */
const orderNoOf = ({ productList }: Params) =>
  (productList as EvaluationProduct[] | undefined)?.[0]?.orderNo ?? '';

/** The catalogue, and the evaluations of its products. */
export const productRoutes = {
  /** 商品追评 */
  AppendEvaluation: page<import('./evaluation/publish').EvaluationParams>(
    () => import('./AppendEvaluation'),
    { inside: true, recordOf: orderNoOf },
  ),
  /** 收藏夹 */
  Favorites: page(() => import('./Favorites'), { title: '收藏夹' }),
  /** One product, with its price and "加入购物车" */
  GoodsDetail: page<import('./goods/records').GoodsParams>(() => import('./GoodsDetail'), {
    recordOf: ({ productId, variantId = productId, orgId, activityProductId = '' }) =>
      `${variantId}-${orgId}-${activityProductId}`,
  }),
  /** 评价: of an order that has arrived */
  GoodsEvaluation: page<import('./evaluation/publish').EvaluationParams>(
    () => import('./GoodsEvaluation'),
    { inside: true, recordOf: orderNoOf },
  ),
  /** 评价详情 */
  GoodsEvaluationDetail: page<{ id: Id }>(() => import('./GoodsEvaluationDetail'), {
    recordOf: 'id',
  }),
  /** 商品评价 */
  GoodsEvaluationList: page<{ productId: Id }>(() => import('./GoodsEvaluationList'), {
    recordOf: 'productId',
  }),
  /** 我的评价 */
  NewMyEvaluation: page<import('./NewMyEvaluation').Params>(() => import('./NewMyEvaluation'), {
    recordOf: orderNoOf,
  }),
  /** The catalogue of the tab "采购", on a page of its own */
  ProductMall: page(() => import('./ProductMall')),
  /** 历史搜索: finds a product by its model */
  Search: page(() => import('./Search')),
  /** The catalogue after a search */
  SearchResult: page<{ keyword: string }>(() => import('./SearchResult')),
  /** 商品讲解 */
  VideoExplanation: page<import('../../api/records/products').Explanations>(
    () => import('./VideoExplanation'),
    { inside: true },
  ),
};
