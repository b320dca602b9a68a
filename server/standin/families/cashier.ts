/*
 * Takes payments for fees, orders and deposits, from the customer's balance or on a bank page. The
 * payment routes either pay at once or return an address whose last part holds document codes. The
 * open route resolves those codes through `billOf`, which gives the same form of bill for each
 * kind of debt, so the page needs no separate cases.
 */
import { type Context, type Fields, main, mainOpen, refuse } from '../kit';
import { webPage } from '../webPage';
import type { World } from '../world';
import { balanceOf, checkPayable, costOf, payFees, payOrder } from '../world/money';
import type { Order } from '../world/orders';
import { depositsOf, isUnpaid, payDeposits } from '../world/participations';
import { feeDocuments, totalOf } from './fees';

/**
 * Another customer's order is refused as if it did not exist.
 */
const ownOrder = ({ world, account }: Context, id: unknown): Order =>
  world.orders.find(
    order => `${order.id}` === `${id}` && order.customerId === account.customerId,
  ) ?? refuse('订单不存在');

/** Payments of fees and orders, from the balance or at the bank. */
export const cashierFamily = [
  ...main({
    'POST /orderServiceFee/sapPay.nd': context => {
      const { feeCodeList, invoiceType } = context.fields;
      payFees(context.world, feeDocuments(context, feeCodeList), '余额支付', invoiceType);
      return { msg: '支付成功' };
    },
    'POST /orderServiceFee/payInfo.nd': context => {
      const { feeCodeList, invoiceType } = context.fields;
      const fees = feeDocuments(context, feeCodeList);
      checkPayable(context.world, fees, invoiceType);
      // The codes are joined by hyphens and split at hyphens again by the cashier route, so a code
      // must not contain one.
      const codes = fees.map(({ code }) => code);
      const query = new URLSearchParams({ type: `${invoiceType}` });
      return {
        data: { qrCodeUrl: `${context.origin}/kdvapi/cashier/${codes.join('-')}?${query}` },
      };
    },
    'GET /order/queryBalance.nd': context => {
      const { customerId, orgAndGroup } = ownOrder(context, context.fields.orderId);
      return {
        data: { canUseMoney: balanceOf(context.world, Number(customerId), orgAndGroup).free },
      };
    },
    'POST /order/gotoPayInfo.nd': context => {
      const order = ownOrder(context, context.fields.id);
      // An undefined `paidOnline` is refused too; payment goes on just for an explicit false.
      if (order.paidOnline !== false) refuse('订单已支付，请勿重复支付');
      if (context.fields.payType === 'QR')
        return { msg: `${context.origin}/kdvapi/cashier/${order.code}` };
      payOrder(context.world, order, '余额支付');
      return { msg: '支付成功' };
    },
  }),
  ...mainOpen({
    'GET /cashier/{codes}': ({ world, fields }) => {
      const bill = billOf(world, `${fields.codes}`.split('-'), fields.type);
      // Opening the address again with `pay` does not pay a settled bill twice. `isPaid` is a
      // function so that the page below shows the state after payment.
      if (fields.pay && !bill.isPaid()) bill.pay();
      return bankPage(bill.amount, bill.isPaid(), fields);
    },
  }),
];

/** Finds what these codes are for: an order, deposits, or fees. */
function billOf(world: World, codes: string[], invoiceType: unknown) {
  // An order is looked for first, then deposits, and fees last; the first kind found decides the
  // bill.
  const order = world.orders.find(({ code }) => codes.includes(code));
  if (order)
    return {
      amount: costOf(order),
      isPaid: () => order.paidOnline,
      pay: () => payOrder(world, order),
    };
  const claims = world.participations.filter(({ code }) => codes.includes(code));
  if (claims.length)
    return {
      amount: depositsOf(world, claims),
      isPaid: () => !claims.some(isUnpaid),
      pay: () => payDeposits(world, claims),
    };
  const fees = world.fees.filter(({ code }) => codes.includes(code));
  return {
    amount: totalOf(fees),
    isPaid: () => fees.every(({ paid }) => paid),
    pay: () => payFees(world, fees, '在线支付', `${invoiceType}`),
  };
}

function bankPage(amount: number, isPaid: boolean | undefined, { type = '' }: Fields) {
  // The link repeats `type`, because the next request needs the invoice type for paying fees.
  const body = isPaid
    ? '<h2>支付成功</h2><p>请返回应用查看结果。</p>'
    : `<h2>￥${amount.toFixed(2)}</h2><a href="?pay=1&type=${encodeURIComponent(type)}">确认支付</a>`;
  return webPage('订单支付', body);
}
