import type { Line, World } from '../everyPage';

/** The first dealer's newest order that it has, or has not, said something about. */
const ofOrder =
  (isEvaluated: boolean) =>
  ({ orders, evaluations }: World) => {
    const order = orders.find(
      ({ code, customerId, done }) =>
        customerId === 501 &&
        done.signed &&
        evaluations.some(({ orderNo }) => orderNo === code) === isEvaluated,
    );
    const productList = order?.lines.map(({ productId }) => ({ orderNo: order.code, productId }));
    return { productList, appendEvaluation: 1 };
  };

const films = { videoList: [{ videoUrl: '/kdvapi/gallery/film.webm', videoName: '功能讲解' }] };

export default [
  ['AppendEvaluation', ofOrder(true)],
  ['Favorites'],
  ['GoodsDetail', { productId: 30_004, orgId: 1103, orgCode: 'LY30' }],
  ['GoodsEvaluation', ofOrder(false)],
  ['GoodsEvaluationDetail', { id: 300_041 }],
  ['GoodsEvaluationList', { productId: 30_004 }],
  ['NewMyEvaluation', ofOrder(true)],
  ['ProductMall'],
  ['Search'],
  ['SearchResult', { keyword: '电视' }],
  ['VideoExplanation', films],
] satisfies Line[];
