/*
 * Lists the product and evaluation pages for the tour. Pages that add to an evaluation get an
 * order that has one, and GoodsEvaluation gets an order still without.
 */
import type { Line, World } from '../visitEveryPage';

/** The demo dealer's newest order with or without an evaluation. */
const orderParams =
  (isEvaluated: boolean) =>
  ({ orders, evaluations }: World) => {
    // Only signed orders of customer 501 count. Comparing the result of some with isEvaluated lets
    // one search serve both cases.
    const order = orders.find(
      ({ code, customerId, done }) =>
        customerId === 501 &&
        done.signed &&
        evaluations.some(({ orderNo }) => orderNo === code) === isEvaluated,
    );
    // Each line carries the order's code; without a matching order the list is undefined.
    const productList = order?.lines.map(({ productId }) => ({ orderNo: order.code, productId }));
    return { productList, appendEvaluation: 1 };
  };

const videoParams = {
  videoList: [{ videoUrl: '/kdvapi/gallery/film.webm', videoName: '功能讲解' }],
};

export default [
  ['AppendEvaluation', orderParams(true)],
  ['Favorites'],
  ['GoodsDetail', { productId: 30_004, orgId: 1103, orgCode: 'LY30' }],
  ['GoodsEvaluation', orderParams(false)],
  ['GoodsEvaluationDetail', { id: 300_041 }],
  ['GoodsEvaluationList', { productId: 30_004 }],
  ['NewMyEvaluation', orderParams(true)],
  ['ProductMall'],
  ['Search'],
  ['SearchResult', { keyword: '电视' }],
  ['VideoExplanation', videoParams],
] satisfies Line[];
