import { type Context, type Fields, main, mainOpen, refuse } from '../kit';
import { webPage } from '../webPage';
import type { World } from '../world';
import { balanceOf, checkPayable, costOf, payFees, payOrder } from '../world/money';
import type { Order } from '../world/orders';
import { depositsOf, isUnpaid, payDeposits } from '../world/participations';
import { documents, totalOf } from './fees';

const ownOrder = ({ world, account }: Context, id: unknown): Order =>
  world.orders.find(
    order => `${order.id}` === `${id}` && order.customerId === account.customerId,
  ) ?? refuse('订单不存在');

/** Where dealers pay: fees and orders, from their balance or at the bank. */
export const cashierFamily = [
  ...main({
    'POST /orderServiceFee/sapPay.nd': ask => {
      const { feeCodeList, invoiceType } = ask.fields;
      payFees(ask.world, documents(ask, feeCodeList), '余额支付', invoiceType);
      return { msg: '支付成功' };
    },
    'POST /orderServiceFee/payInfo.nd': ask => {
      const { feeCodeList, invoiceType } = ask.fields;
      const fees = documents(ask, feeCodeList);
      checkPayable(ask.world, fees, invoiceType);
      const codes = fees.map(({ code }) => code);
      const query = new URLSearchParams({ type: `${invoiceType}` });
      return { data: { qrCodeUrl: `${ask.origin}/kdvapi/cashier/${codes.join('-')}?${query}` } };
    },
    'GET /order/queryBalance.nd': ask => {
      const { customerId, orgAndGroup } = ownOrder(ask, ask.fields.orderId);
      return { data: { canUseMoney: balanceOf(ask.world, Number(customerId), orgAndGroup).free } };
    },
    'POST /order/gotoPayInfo.nd': ask => {
      const order = ownOrder(ask, ask.fields.id);
      if (order.paidOnline !== false) refuse('订单已支付，请勿重复支付');
      if (ask.fields.payType === 'QR') return { msg: `${ask.origin}/kdvapi/cashier/${order.code}` };
      payOrder(ask.world, order, '余额支付');
      return { msg: '支付成功' };
    },
  }),
  ...mainOpen({
    'GET /cashier/{codes}': ({ world, fields }) => {
      const bill = billOf(world, `${fields.codes}`.split('-'), fields.type);
      if (fields.pay && !bill.isPaid()) bill.pay();
      return bankPage(bill.amount, bill.isPaid(), fields);
    },
  }),
];

/** What can be paid at the bank: an order, deposits, or fees. */
function billOf(world: World, codes: string[], invoiceType: unknown) {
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

/** A small stand-in for the bank's page. */
function bankPage(amount: number, done: boolean | undefined, { type = '' }: Fields) {
  const body = done
    ? '<h2>支付成功</h2><p>请返回应用查看结果。</p>'
    : `<h2>￥${amount.toFixed(2)}</h2><a href="?pay=1&type=${encodeURIComponent(type)}">确认支付</a>`;
  return webPage('订单支付', body);
}
