import type { EvaluationProduct } from '../../api/records/evaluations';
import type { Action } from '../../components/screen/Actions';
import { NavigationService } from '../../core/NavigationService';
import { ShownError } from '../../core/ShownError';

/** Opens the payment of the fee for a direct delivery. */
export function payFee(feeCode?: string) {
  if (!feeCode) throw new ShownError('暂无待支付的服务费', 'info');
  NavigationService.navigate('SinglePay', { feeCode });
}

interface EvaluationState {
  /** 1 if the order can be reviewed, was reviewed, or has a review that can be extended. */
  evaluation?: number;
  evaluated?: number;
  appendEvaluation?: number;
}

/** Each product once: an order may have it on several lines, but it is evaluated as a whole. */
const eachOnce = (products: EvaluationProduct[]) => [
  ...new Map(products.map(product => [`${product.productId}`, product])).values(),
];

/** Actions with which a buyer reviews an order. */
export const evaluationActions = <Order extends EvaluationState, Line extends EvaluationState>(
  linesOf: (order: Order) => Line[],
  productOf: (line: Line, order: Order) => EvaluationProduct,
): Action<Order>[] => [
  {
    label: '评价',
    main: true,
    when: ({ evaluation }) => Number(evaluation) === 1,
    run: order =>
      NavigationService.navigate('GoodsEvaluation', {
        productList: eachOnce(
          linesOf(order)
            .filter(({ evaluation }) => Number(evaluation) === 1)
            .map(line => productOf(line, order)),
        ),
      }),
  },
  {
    label: '我的评价',
    main: true,
    when: ({ evaluated }) => Number(evaluated) === 1,
    run: order =>
      NavigationService.navigate('NewMyEvaluation', {
        productList: eachOnce(linesOf(order).map(line => productOf(line, order))),
        title: Number(order.appendEvaluation) === 1 ? '我的评价' : '评价详情',
        appendEvaluation: order.appendEvaluation,
      }),
  },
];
