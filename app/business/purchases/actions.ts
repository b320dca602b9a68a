import { MainApiClient as api, ask } from '../../api';
import type { EvaluationProduct } from '../../api/records/evaluations';
import type { MakerOrder, MakerOrderLine } from '../../api/records/orders';
import type { Action } from '../../components/screen/Actions';
import { HostConfig } from '../../core/HostConfig';
import { NavigationService, type Target } from '../../core/NavigationService';
import { Refused } from '../../core/Refused';
import { detailOf, shippingOf } from '../order/links';
import { timeLeft } from '../payment/TimeLeft';
import { linesOf } from './goods';

const open = ({ route, params }: Target) => NavigationService.navigate(route, params);

const isAt =
  (...codes: string[]) =>
  ({ orderStatusCode }: MakerOrder) =>
    codes.includes(orderStatusCode);

const productsOf = (order: MakerOrder, lines: MakerOrderLine[]): EvaluationProduct[] =>
  lines.map(({ productId, productName = '', productSellingPoint }) => ({
    orderNo: order.orderCode,
    productId,
    imageUrl: HostConfig.splicingImageUrl({ productId }),
    model: productName,
    importInfo: productSellingPoint,
  }));

/** What can be done with an order from the maker, in the order in which it comes up. */
export const purchaseActions: Action<MakerOrder>[] = [
  {
    label: '确认收货',
    // What partners make is signed for here, and nowhere else.
    when: order => order.orgCode === '118A' && isAt('PARTCHECKED')(order),
    confirm: { content: '是否确认收货？', cancel: '我再想想' },
    run: ({ id }) => ask(api.order_confirmReceiptV2nd_POST, { orderId: id }, { ok: [0] }),
    done: '确认收货成功',
  },
  {
    label: '查看物流',
    when: order => !isAt('UNPAYSERVICEFEE', 'NOPAY')(order),
    run: order => open(shippingOf(order)),
  },
  { label: '查看详情', run: order => open(detailOf(order)) },
  {
    label: '取消订单',
    when: order => order.canCancel === 'Y' || isAt('UNPAYED')(order),
    run: ({ id, orderCode }) => NavigationService.navigate('Ordercancel', { id, orderCode }),
  },
  {
    label: '去支付',
    main: true,
    when: isAt('UNPAYSERVICEFEE'),
    run({ orderServiceFeeList: [fee] = [] }) {
      if (!fee) throw new Refused('暂无待支付的服务费', 'info');
      NavigationService.navigate('SinglePay', { feeCode: fee.feeCode });
    },
  },
  {
    label: '去支付',
    main: true,
    when: isAt('NOPAY'),
    run: ({ id, orderCode, onlinePayExpireDate, items }) =>
      NavigationService.navigate('NoLinePay', {
        price: items.reduce((sum, line) => sum + Number(line.billPrice) * Number(line.qty), 0),
        onLinepayDateStr: timeLeft(onlinePayExpireDate),
        orderCode,
        orderId: id,
      }),
  },
  {
    label: '评价',
    main: true,
    when: ({ evaluation }) => Number(evaluation) === 1,
    run: order =>
      NavigationService.navigate('GoodsEvaluation', {
        productList: productsOf(
          order,
          linesOf(order).filter(({ evaluation }) => Number(evaluation) === 1),
        ),
      }),
  },
  {
    label: '我的评价',
    main: true,
    when: ({ evaluated }) => Number(evaluated) === 1,
    run: order =>
      NavigationService.navigate('NewMyEvaluation', {
        productList: productsOf(order, linesOf(order)),
        title: Number(order.appendEvaluation) === 1 ? '我的评价' : '评价详情',
        appendEvaluation: order.appendEvaluation,
      }),
  },
];
