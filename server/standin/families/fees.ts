import { type Ask, type Fields, main, mainOpen, page, refuse } from '../kit';
import { webPage } from '../webPage';
import type { World } from '../world';
import { customerOf } from '../world/accounts';
import { balanceOf, checkPayable, feePurse, payFees, payOrder } from '../world/money';
import { type FeeDocument, isLate } from '../world/orders';
import { productOf } from '../world/products';
import { toCents } from '../world/trade';

/** 1 to be paid, 2 paid, 4 too late. */
const statusOf = (world: World, fee: FeeDocument) => (fee.paid ? 2 : isLate(world, fee) ? 4 : 1);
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
  status: statusOf(world, fee),
  statusName: statusNames[statusOf(world, fee)],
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
      msg: { canUseMoney: balanceOf(world, account.customerId, feePurse).free },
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
            status: statusOf(world, first),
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
        (!fields.status || `${statusOf(world, fee)}` === `${fields.status}`) &&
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
      const isPaid = () => (order ? order.paidOnline : fees.every(({ paid }) => paid));
      if (fields.pay && !isPaid()) {
        if (order) payOrder(world, order);
        else payFees(world, fees, '在线支付', fields.type);
      }
      return cashier(order?.total ?? totalOf(fees), isPaid(), fields);
    },
  }),
];

/** The page of the bank, as far as this world has one. */
function cashier(amount: number, done: boolean | undefined, { type = '' }: Fields) {
  const body = done
    ? '<h2>支付成功</h2><p>请返回应用查看结果。</p>'
    : `<h2>￥${amount.toFixed(2)}</h2><a href="?pay=1&type=${encodeURIComponent(type)}">确认支付</a>`;
  return webPage('订单支付', body);
}
