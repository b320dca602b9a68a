import { isWithin } from '../dates';
import { type Context, dms, type Fields, main, mainOpen, page, refuse } from '../kit';
import { pdf } from '../pdf';
import type { World } from '../world';
import { customerOf } from '../world/accounts';
import { dictionary } from '../world/dictionaries';
import { balanceOf, feePurse, isVoid } from '../world/money';
import { type FeeDocument, isFeeOverdue, saleNum } from '../world/orders';
import { toCents } from '../world/prices';
import { productOf } from '../world/products';
import { hasReached } from '../world/progress';

const statusNames = { 1: '待支付', 2: '已支付', 3: '已取消', 4: '已过期', 10: '退款成功' };

function statusOf(world: World, fee: FeeDocument): keyof typeof statusNames {
  if (isVoid(world, fee)) return fee.paid ? 10 : 3;
  return fee.paid ? 2 : isFeeOverdue(world, fee) ? 4 : 1;
}

const kindOf = ({ added }: FeeDocument) =>
  added
    ? { label: '补交', documentType: 2, documentTypeName: '补交单' }
    : { label: '', documentType: 1, documentTypeName: '支付单' };

/** The dealer's fee documents with these codes, given as a list or joined by commas. */
export function feeDocuments({ world, account }: Context, codes: unknown): FeeDocument[] {
  return `${codes ?? ''}`
    .split(',')
    .map(
      code =>
        world.fees.find(fee => fee.code === code && fee.customerId === account.customerId) ??
        refuse('服务费单据不存在'),
    );
}

export const totalOf = (fees: FeeDocument[]) =>
  toCents(fees.reduce((sum, { amount }) => sum + amount, 0));

const sourceOf = ({ orderCode }: FeeDocument) => (orderCode.startsWith('BHO') ? 'B2B' : 'DMS');

/** The charged lines with the field names that the app expects. */
function linesOf(world: World, fee: FeeDocument) {
  const order = world.orders.find(({ id }) => id === fee.orderId);
  return fee.items.map(({ productId, quantity, fee: serviceFee }, index) => {
    const product = productOf(world, productId);
    const id = order?.lines[index]?.id;
    return {
      productId,
      productName: product.model,
      zzprdmodel: product.model,
      productPrice: order?.lines[index]?.price ?? product.price,
      qty: quantity,
      volume: product.loadVolume,
      serviceFee,
      freeShipFlag: product.freeShipping ? 1 : 0,
      reason: fee.added?.reason ?? '',
      ...(sourceOf(fee) === 'B2B'
        ? { salesOrderItemId: id, orderItemId: id }
        : { dmsId: id, dmsIdS: id }),
    };
  });
}

function headOf(world: World, fee: FeeDocument) {
  const { paid } = fee;
  const invoiceType = dictionary(14963960652).find(({ code }) => `${code}` === paid?.invoiceType);
  return {
    feeCode: fee.code,
    ...kindOf(fee),
    status: statusOf(world, fee),
    statusName: statusNames[statusOf(world, fee)],
    documentSourceName: sourceOf(fee),
    creator: world.customers.find(({ id }) => id === fee.customerId)?.customerName,
    createdDateStr: fee.created,
    createdDateEndStr: fee.expires,
    totalAmount: fee.amount,
    parentFeeCode: fee.added?.to ?? '',
    refundMoney: paid && isVoid(world, fee) ? fee.amount : '',
    payTime: paid?.at ?? '',
    payTypeName: paid?.how ?? '',
    invoiceTypeName: invoiceType?.name ?? '',
    invoiceStatusName: paid ? '已开票' : '未开票',
    relationOrderCode: fee.orderCode,
    relationOrderId: `${fee.orderId}`,
  };
}

/** The quantities of order lines by status, with the field names of both back ends. */
function quantitiesOf(world: World, ids: unknown) {
  const lineIds = `${ids}`.split(',');
  return world.orders.flatMap(order =>
    order.lines
      .filter(({ id }) => lineIds.includes(`${id}`))
      .map(({ id, quantity, cancelled, price }) => ({
        itemId: id,
        dmsIds: id,
        qty: quantity,
        orderedQty: quantity,
        cancelQty: cancelled,
        backnowledgePrice: price,
        rejectquantity: 0,
        rejectQty: 0,
        signQty: hasReached(world, order, 'signed') ? quantity - cancelled : 0,
        documentId: order.id,
        documentType: order.customerId ? 'normal' : 'retail',
        documentNum: order.customerId ? order.code : saleNum(order),
      })),
  );
}

const matchesFilters = (world: World, fields: Fields) => {
  const [from = '', to = ''] = `${fields.createdDate ?? ''}`.split('_');
  return (fee: FeeDocument) =>
    (!fields.status || `${statusOf(world, fee)}` === `${fields.status}`) &&
    (!fields.documentType || `${kindOf(fee).documentType}` === `${fields.documentType}`) &&
    fee.code.includes(fields.feeCode ?? '') &&
    fee.orderCode.includes(fields.relationOrderCode ?? '') &&
    isWithin(fee.created, from, to);
};

export const feeFamily = [
  ...main({
    'POST /orderServiceFee/queryYue.nd': ({ world, account }) => ({
      msg: { canUseMoney: balanceOf(world, account.customerId, feePurse).free },
    }),
    'GET /orderServiceFee/selectByCode.nd': context => {
      const { world, account, fields } = context;
      const fees = feeDocuments(context, fields.code);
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
      const { documentTypeName, statusName, documentSourceName, creator } = headOf(world, first);
      return {
        data: {
          ...shared,
          orderCodeList: orders.join(','),
          orderId: `${first.orderId}`,
          amountDetails: linesOf(world, first),
          other: {
            serviceFeeCode: first.code,
            documentType: documentTypeName,
            status: statusName,
            documentSource: documentSourceName,
            creator,
            createdDate: first.created,
            parentCode: first.added?.to ?? '',
            afterPay: first.added ? 1 : 0,
          },
        },
      };
    },
    'POST /orderServiceFee/queryFeeItem.nd': context => {
      const { world, fields, origin } = context;
      const [fee] = feeDocuments(context, fields.feeCode) as [FeeDocument];
      const data = linesOf(world, fee);
      const volumeAll = toCents(data.reduce((sum, { volume, qty }) => sum + volume * qty, 0));
      const invoiceUrl = fee.paid ? `${origin}/kdvapi/invoice/${fee.code}` : '';
      return { main: { ...headOf(world, fee), volumeAll, invoiceUrl }, data };
    },
    'GET /orderServiceFee/orderServiceFeeSignQty.nd': ({ world, fields }) => ({
      list: quantitiesOf(world, fields.itemIds),
    }),
    'POST /fast/orderServiceFee/orderServiceFee/page.nd': ({ world, account, fields }) => {
      const fees = world.fees
        .filter(({ customerId }) => customerId === account.customerId)
        .sort((a, b) => b.created.localeCompare(a.created));
      const { list, totalPage } = page(fees.filter(matchesFilters(world, fields)), fields);
      return { list: list.map(fee => headOf(world, fee)), totalPages: totalPage };
    },
  }),
  ...mainOpen({ 'GET /invoice/{code}': ({ fields }) => pdf(`Invoice ${fields.code}`) }),
  ...dms({
    findFeeOrderCountByItem: ({ world, fields }) => ({
      data: quantitiesOf(world, fields.itemsIds),
    }),
  }),
];
