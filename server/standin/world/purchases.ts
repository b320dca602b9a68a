import { timeIn } from '../dates';
import { refuse } from '../kit';
import type { World } from './';
import { deliveryMethods, isDirect } from './delivery';
import { evaluationFlags } from './evaluations';
import {
  type Order,
  type OrderLine,
  orderTypes,
  outboundNum,
  payableUntil,
  purchasesOf,
  saleNum,
} from './orders';
import { canCancel } from './placeOrder';
import { gatewayProduct, productOf } from './products';
import { hasReached, reachedAt, stageOf, statusesOf, trackOf } from './progress';
import { moveStock, outgoing, type Portion, splitLines } from './stock';

/** The pieces of a line that were shipped, but not received yet. */
const piecesToReceive = (world: World, order: Order, line: OrderLine) =>
  hasReached(world, order, 'shipped') ? line.quantity - line.cancelled - line.received : 0;

/** The purchases that a dealer can receive into its stock. */
export const toReceive = (world: World, dealer: number) =>
  purchasesOf(world, dealer).filter(order =>
    order.lines.some(line => piecesToReceive(world, order, line) > 0),
  );

/** Whether an agent has bought the samples for a distributor's store. The maker sends them there directly. */
const isForDistributor = ({ stores }: World, { type, storeId, customerId }: Order) =>
  type === 'sample' && stores.find(({ id }) => id === storeId)?.customerId !== customerId;

/** Receives shipped goods into the buyer's stock, each piece only once. */
export function receive(world: World, order: Order, portions: Portion[]) {
  const { customerId = refuse('订单不存在') } = order;
  if (!hasReached(world, order, 'shipped')) refuse('订单尚未发货，不能入库');
  const { pieces, counts } = splitLines(
    order.lines,
    portions,
    line => piecesToReceive(world, order, line),
    '入库数量超过待入库数量，请勿重复入库',
  );
  const { supplierName } = supplierOf(world, order);
  moveStock(world, customerId, pieces, {
    transactionType: '采购入库',
    stvNum: order.code,
    supplierName,
  });
  // Goods that are sent to an end user never reach the warehouse, so they are booked in and out again.
  if (isDirect(order.deliveryCode) || isForDistributor(world, order))
    moveStock(world, customerId, pieces.map(outgoing), {
      transactionType: '销售出库',
      stvNum: saleNum(order),
      supplierName: order.contact,
    });
  for (const [line, count] of counts) line.received += count;
  if (!order.lines.some(line => piecesToReceive(world, order, line)))
    order.done.signed ??= timeIn(world);
}

/** Receives all shipped goods of an order into one warehouse. */
export const receiveAll = (world: World, order: Order, wmrWarehouse: string) =>
  receive(
    world,
    order,
    order.lines
      .map(line => ({
        lineId: line.id,
        quantity: piecesToReceive(world, order, line),
        wmrWarehouse,
      }))
      .filter(({ quantity }) => quantity),
  );

function supplierOf(world: World, { sellerId, lines: [line] }: Order) {
  const seller = world.customers.find(({ id }) => id === sellerId);
  const { org } = productOf(world, line?.productId);
  return {
    orgId: org.id,
    orgCode: org.code,
    orgName: org.name,
    supplierCode: seller?.kdvCode ?? org.code,
    supplierName: seller?.customerName ?? org.name,
  };
}

const deliveryMethodOf = ({ deliveryCode }: Order) =>
  deliveryMethods.find(({ code }) => code === deliveryCode);

/** An order with the maker, with the field names of the maker's back end. */
export function makerOrder(world: World, order: Order) {
  const [orderStatusCode, orderStatus] = statusesOf[stageOf(world, order)].maker;
  const buyer = world.customers.find(({ id }) => id === order.customerId);
  const store = world.stores.find(({ id }) => id === order.storeId);
  const fee = world.fees.find(({ code }) => code === order.feeCode);
  const flags = evaluationFlags(world, order);
  const [approved, shipped, signed] = (['approved', 'shipped', 'signed'] as const).map(step =>
    reachedAt(world, order, step),
  );
  const track = trackOf(world, order);
  // It was cancelled because it wasn't paid in time.
  const isExpired = orderStatusCode === 'CANCEL' && !order.done.cancelled;
  const orderTypeCode = order.type ?? 'common';
  const [orderType, orderTypeName] = orderTypes[orderTypeCode];
  return {
    id: order.id,
    orderId: order.id,
    orderCode: order.code,
    orderStatusCode,
    orderStatus,
    ...supplierOf(world, order),
    orderType,
    orderTypeCode,
    orderTypeName,
    trans: deliveryMethodOf(order)?.id,
    deliveryTypeId: `${deliveryMethodOf(order)?.id ?? ''}`,
    deliveryTypeCode: order.deliveryCode,
    transName: deliveryMethodOf(order)?.name,
    shareFlagName: buyer?.shares ? '是' : '否',
    orderAccount: buyer?.customerCode,
    customerName: buyer?.customerName,
    orderDate: order.created,
    signDate: signed ?? '',
    onlinePayExpireDate: order.paidOnline === false ? payableUntil(order) : '',
    contact: order.contact,
    contactPhone: order.phone,
    address: order.address,
    shopCode: store?.code ?? '',
    remark: order.remark,
    productGroupFlag: order.lines.some(({ part }) => part) ? 'Y' : 'N',
    canCancel: canCancel(world, order) ? 'Y' : 'N',
    serviceFeeCode: order.feeCode,
    orderServiceFeeList:
      fee && !fee.paid ? [{ feeCode: fee.code, createdDateEnd: fee.expires }] : [],
    statusInfos: [
      ...(approved ? ['ALREADYPLANPRODUCT'] : []),
      ...track.map(({ statusCode }) => statusCode).reverse(),
      ...(orderStatusCode === 'CANCEL' ? [orderStatusCode] : []),
    ].map(status => ({ status })),
    logisticsStatus: track[0],
    ...flags,
    items: order.lines.map(line => {
      const product = productOf(world, line.productId);
      const remaining = line.quantity - line.cancelled;
      return {
        ...gatewayProduct(product),
        id: line.id,
        productId: product.id,
        productName: product.model,
        b2bName: product.model,
        productSellingPoint: product.text,
        defaultImg: `product/viewImg.api?productId=${product.id}`,
        freeDelivery: product.freeShipping ? 1 : 0,
        billPrice: line.price,
        qty: line.quantity,
        // An agent's price is higher than the maker's.
        basePrice: product.price > line.price ? product.price : 0,
        color: product.colour,
        loadVolume: product.loadVolume,
        priceGroup: product.pricingGroupCode,
        canCancel: canCancel(world, order) && remaining ? 'Y' : 'N',
        erpQty: approved ? remaining : 0,
        sapErpQty: approved ? remaining : 0,
        waitSendQty: approved && !shipped ? remaining : 0,
        outboundQty: shipped && !signed ? remaining : 0,
        signQty: signed ? remaining : 0,
        cancelQty: line.cancelled,
        timeoutQty: isExpired ? remaining : 0,
        ...(line.part && {
          productGroup: line.part.name,
          productGroupRemark: line.part.name,
          packageNum: line.part.each,
        }),
        evaluation: flags.evaluation,
      };
    }),
  };
}

/** A purchase with the field names of the gateway. */
export function purchaseOf(world: World, order: Order) {
  const [status, statusValue] = statusesOf[stageOf(world, order)].purchase;
  const fee = world.fees.find(({ code }) => code === order.feeCode);
  const store = world.stores.find(({ id }) => id === order.storeId);
  const flags = evaluationFlags(world, order);
  const shippedAt = reachedAt(world, order, 'shipped');
  return {
    id: order.id,
    documentNum: order.code,
    status,
    statusValue,
    ...supplierOf(world, order),
    saleNum: order.sellerId ? saleNum(order) : '',
    ...(order.sellerId ? {} : { BHOnum: order.code, b2bOrderNumber: order.code }),
    deliveryMode: order.deliveryCode,
    deliveryTypeCode: order.deliveryCode,
    deliveryTypeTitleValue: deliveryMethodOf(order)?.name,
    documentDate: order.created,
    signDate: reachedAt(world, order, 'signed') ?? '',
    contact: order.contact,
    contactInfo: order.phone,
    address: order.address,
    storeCode: store?.code ?? '',
    message: order.remark,
    returnStatusName: order.lines.some(({ returned }) => returned) ? '部分退货' : '未退货',
    ...order.activity,
    feeList: fee && !fee.paid ? [fee.code] : [],
    feeOverTime: fee?.expires ?? '',
    // The stations are deleted when the goods have arrived.
    omsOrderStatusItem: reachedAt(world, order, 'signed') ? [] : trackOf(world, order).reverse(),
    excuteOrg: order.sellerId ? '青岛物流中心' : '',
    outBoundItem: (order.sellerId && hasReached(world, order, 'approved') ? order.lines : []).map(
      () => ({ documentNum: outboundNum(order) }),
    ),
    ...flags,
    purchaseOrderItem: order.lines.map(line => ({
      ...gatewayProduct(productOf(world, line.productId)),
      itemId: line.id,
      price: line.price,
      invStatusId: '10',
      orderedQty: line.quantity,
      outQty: shippedAt ? line.quantity - line.cancelled : 0,
      shippedQty: line.received,
      waitStockBQty: piecesToReceive(world, order, line),
      cancelQty: line.cancelled,
      evaluation: flags.evaluation,
    })),
  };
}
