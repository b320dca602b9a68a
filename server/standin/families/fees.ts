import { stamp } from '../dates';
import { type Ask, type Fields, main, mainOpen, page, refuse } from '../kit';
import type { World } from '../world';
import { customerOf } from '../world/accounts';
import { dictionary } from '../world/dictionaries';
import type { FeeDocument } from '../world/orders';
import { toCents } from '../world/trade';
import { productOf } from './catalogue';

const isLate = ({ expires, paid }: FeeDocument) => !paid && expires < stamp();

/** 1 to be paid, 2 paid, 4 too late. */
const statusOf = (fee: FeeDocument) => (fee.paid ? 2 : isLate(fee) ? 4 : 1);
const statusNames: Record<number, string> = { 1: '待支付', 2: '已支付', 4: '已过期' };

/** The dealer's own documents by their codes, given as a list or joined by commas. */
function documents({ world, account }: Ask, codes: unknown): FeeDocument[] {
  return `${codes ?? ''}`
    .split(',')
    .map(
      code =>
        world.fees.find(fee => fee.code === code && fee.customerId === account.customerId) ??
        refuse('服务费单据不存在'),
    );
}

const totalOf = (fees: FeeDocument[]) => toCents(fees.reduce((sum, { amount }) => sum + amount, 0));

/** Nothing is paid twice, nor too late. */
function payable(ask: Ask) {
  const fees = documents(ask, ask.fields.feeCodeList);
  if (fees.some(({ paid }) => paid)) refuse('服务费单据已支付，请勿重复支付');
  if (fees.some(isLate)) refuse('服务费单据已过期');
  const types = dictionary(14963960652).map(({ code }) => `${code}`);
  if (!types.includes(`${ask.fields.invoiceType}`)) refuse('请选择开票类型');
  return fees;
}

const moneyOf = (world: World, customerId: number) => world.feeMoney.get(customerId) ?? 5_000;

const line = (world: World, { productId, quantity, fee }: FeeDocument['items'][number]) => {
  const product = productOf(world, productId);
  return {
    productId,
    productName: product.model,
    zzprdmodel: product.model,
    productPrice: product.price,
    qty: quantity,
    volume: toCents(product.loadVolume * quantity),
    serviceFee: fee,
    freeShipFlag: product.freeShipping ? 1 : 0,
    reason: '',
  };
};

const head = (world: World, fee: FeeDocument) => ({
  feeCode: fee.code,
  label: '',
  status: statusOf(fee),
  statusName: statusNames[statusOf(fee)],
  documentTypeName: '支付单',
  documentSourceName: fee.orderCode.startsWith('BHO') ? 'B2B' : 'DMS',
  creator: world.customers.find(({ id }) => id === fee.customerId)?.customerName,
  createdDateStr: fee.created,
  createdDateEndStr: fee.expires,
  totalAmount: fee.amount,
  refundMoney: '',
  payTime: fee.paid?.at ?? '',
  payTypeName: fee.paid?.how ?? '',
  relationOrderCode: fee.orderCode,
  relationOrderId: `${fee.orderId}`,
});

export const feeFamily = [
  ...main({
    'POST /orderServiceFee/queryYue.nd': ({ world, account }) => ({
      msg: { canUseMoney: moneyOf(world, account.customerId) },
    }),
    'GET /orderServiceFee/selectByCode.nd': ask => {
      const { world, account, fields } = ask;
      const fees = documents(ask, fields.code);
      const [first] = fees as [FeeDocument];
      const shared = {
        amount: totalOf(fees),
        invoiceTitle: customerOf(world, account).customerName,
        expireDate: first.expires,
      };
      const orders = fees.map(({ orderCode }) => orderCode);
      if (`${fields.batch}` === 'true')
        return {
          data: { ...shared, serviceFeeCode: fees.map(({ code }) => code), orderCodeList: orders },
        };
      return {
        data: {
          ...shared,
          orderCodeList: orders.join(','),
          orderId: `${first.orderId}`,
          amountDetails: first.items.map(item => line(world, item)),
          other: {
            serviceFeeCode: first.code,
            documentType: 1,
            status: statusOf(first),
            documentSource: 1,
            creator: head(world, first).creator,
            createdDate: first.created,
            parentCode: '',
            afterPay: 0,
          },
        },
      };
    },
    'POST /orderServiceFee/sapPay.nd': ask => {
      const { world, account, fields } = ask;
      const fees = payable(ask);
      const left = toCents(moneyOf(world, account.customerId) - totalOf(fees));
      if (left < 0) refuse('余额不足，请选择在线支付');
      world.feeMoney.set(account.customerId, left);
      for (const fee of fees)
        fee.paid = { at: stamp(), how: '余额支付', invoiceType: `${fields.invoiceType}` };
      return { msg: '支付成功' };
    },
    'POST /orderServiceFee/payInfo.nd': ask => {
      const codes = payable(ask).map(({ code }) => code);
      const query = new URLSearchParams({ type: `${ask.fields.invoiceType}` });
      return { data: { qrCodeUrl: `${ask.origin}/kdvapi/cashier/${codes.join('-')}?${query}` } };
    },
    'POST /orderServiceFee/queryFeeItem.nd': ask => {
      const [fee] = documents(ask, ask.fields.feeCode) as [FeeDocument];
      const data = fee.items.map(item => line(ask.world, item));
      const volumeAll = toCents(data.reduce((sum, { volume }) => sum + volume, 0));
      return { main: { ...head(ask.world, fee), volumeAll }, data };
    },
    'GET /orderServiceFee/orderServiceFeeSignQty.nd': () => ({ list: [] }),
    'POST /fast/orderServiceFee/orderServiceFee/page.nd': ({ world, account, fields }) => {
      const [from = '', to = ''] = `${fields.createdDate ?? ''}`.split('_');
      const fits = (fee: FeeDocument) =>
        (!fields.status || `${statusOf(fee)}` === `${fields.status}`) &&
        (!fields.documentType || `${fields.documentType}` === '1') &&
        fee.code.includes(fields.feeCode ?? '') &&
        fee.orderCode.includes(fields.relationOrderCode ?? '') &&
        fee.created.slice(0, 10) >= from &&
        (!to || fee.created.slice(0, 10) <= to);
      const own = world.fees.filter(fee => fee.customerId === account.customerId && fits(fee));
      const { list, totalPage } = page(own, fields);
      return { list: list.map(fee => head(world, fee)), totalPages: totalPage };
    },
  }),
  ...mainOpen({
    'GET /cashier/{codes}': ({ world, fields }) => {
      const codes = `${fields.codes}`.split('-');
      const fees = world.fees.filter(({ code }) => codes.includes(code));
      const order = world.orders.find(({ code }) => codes.includes(code));
      if (fields.pay) {
        if (order) order.paidOnline = true;
        for (const fee of fees)
          fee.paid ??= { at: stamp(), how: '在线支付', invoiceType: `${fields.type}` };
      }
      return order
        ? cashier(order.total, order.paidOnline, fields)
        : cashier(
            totalOf(fees),
            fees.every(({ paid }) => paid),
            fields,
          );
    },
  }),
];

/** The page of the bank, as far as this world has one. */
function cashier(amount: number, done: boolean | undefined, { type = '' }: Fields) {
  const body = done
    ? '<h2>支付成功</h2><p>请返回应用查看结果。</p>'
    : `<h2>￥${amount.toFixed(2)}</h2><a href="?pay=1&type=${encodeURIComponent(type)}">确认支付</a>`;
  return new Response(
    `<!doctype html><meta charset="utf-8"><meta name="viewport" content="width=device-width">` +
      `<title>订单支付</title><body style="font:18px sans-serif;text-align:center;padding:40px">${body}`,
    { headers: { 'content-type': 'text/html; charset=utf-8' } },
  );
}
