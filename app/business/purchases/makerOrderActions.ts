import { MainApiClient as api, ask } from '../../api';
import type { EvaluationProduct } from '../../api/records/evaluations';
import type { MakerOrder, MakerOrderLine } from '../../api/records/orders';
import type { Action } from '../../components/screen/Actions';
import { sum } from '../../components/screen/figures';
import { HostConfig } from '../../core/HostConfig';
import { NavigationService, type Target } from '../../core/NavigationService';
import { makerOrderPage, shippingPage } from '../order/links';
import { evaluationActions, payFee } from '../order/orderActions';
import { timeLeft } from '../payment/TimeLeft';
import { makerOrderLines, remainingQuantity } from './makerOrderGoods';

const openPage = ({ route, params }: Target) => NavigationService.navigate(route, params);

const hasStatus =
  (...codes: string[]) =>
  ({ orderStatusCode }: MakerOrder) =>
    codes.includes(orderStatusCode);

const productOf = (
  { productId, productName = '', productSellingPoint }: MakerOrderLine,
  { orderCode: orderNo }: MakerOrder,
): EvaluationProduct => ({
  orderNo,
  productId,
  imageUrl: HostConfig.splicingImageUrl({ productId }),
  model: productName,
  importInfo: productSellingPoint,
});

/** The actions for an order to the maker, in the order in which they become possible. */
export const purchaseActions: Action<MakerOrder>[] = [
  {
    label: '确认收货',
    // Partners' products (118A) are only confirmed here.
    when: order => order.orgCode === '118A' && hasStatus('PARTCHECKED')(order),
    confirm: { content: '是否确认收货？', cancel: '我再想想' },
    send: ({ id }) => ask(api.order_confirmReceiptV2nd_POST, { orderId: id }, { ok: [0] }),
    done: '确认收货成功',
  },
  {
    label: '查看物流',
    when: order => !hasStatus('UNPAYSERVICEFEE', 'NOPAY')(order),
    run: order => openPage(shippingPage(order)),
  },
  { label: '查看详情', run: order => openPage(makerOrderPage(order)) },
  {
    label: '取消订单',
    when: order => order.canCancel === 'Y' || hasStatus('UNPAYED')(order),
    run: ({ id, orderCode }) => NavigationService.navigate('Ordercancel', { id, orderCode }),
  },
  {
    label: '去支付',
    main: true,
    when: hasStatus('UNPAYSERVICEFEE'),
    run: ({ orderServiceFeeList: [fee] = [] }) => payFee(fee?.feeCode),
  },
  {
    label: '去支付',
    main: true,
    when: hasStatus('NOPAY'),
    run: ({ id, orderCode, onlinePayExpireDate, items = [] }) =>
      NavigationService.navigate('NoLinePay', {
        price: sum(items, line => line.billPrice * remainingQuantity(line)),
        onLinepayDateStr: timeLeft(onlinePayExpireDate),
        orderCode,
        orderId: id,
      }),
  },
  ...evaluationActions(makerOrderLines, productOf),
];
