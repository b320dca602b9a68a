import { type Context, dms, type Fields, main, refuse } from '../kit';
import type { World } from '../world';
import { customerOf } from '../world/accounts';
import { type DeliveryNote, deliveryNotes } from '../world/deliveryNotes';
import { type Order, saleNum } from '../world/orders';
import { decideClaimedOrder } from '../world/participations';
import { cancelOrder } from '../world/placeOrder';
import { toCents } from '../world/prices';
import { makerOrder } from '../world/purchases';
import { approve, portionsFor, reject } from '../world/sales';

/** Finds an order that the dealer has placed, or that a distributor has placed with it. */
function orderIn({ world, account, fields }: Context): Order {
  const { id, orderCode } = fields;
  const order = world.orders.find(order =>
    id ? `${order.id}` === `${id}` : order.code === orderCode,
  );
  const isOwn = [order?.customerId, order?.sellerId].includes(account.customerId);
  return order && isOwn ? order : refuse('订单不存在');
}

/** An order with the field names of the maker's detail pages. */
function detailOf(world: World, order: Order) {
  const { items, statusInfos, logisticsStatus, ...head } = makerOrder(world, order);
  const notes = deliveryNotes(world, order);
  const byId = (getValue: (note: DeliveryNote) => unknown) =>
    Object.fromEntries(notes.map(note => [note.id, getValue(note)]));
  return {
    orderHeader: {
      ...head,
      orderType: head.orderTypeName,
      orderTypeId: head.orderType,
      orderSource: '前台下单',
      customerCode: head.orderAccount,
      fullName: head.customerName,
      payType: '账户余额',
      isRebate: order.setsOff ? 'Y' : 'N',
      deliveryType: head.transName,
      address2: order.address,
      groupCanCancel: head.productGroupFlag,
      prototypeShopName:
        order.type === 'sample' ? world.stores.find(({ id }) => id === order.storeId)?.name : '',
      orderAmt: order.total,
      isPujie: 1,
      // Only the parts in `erpList` have one.
      orgCode: undefined,
    },
    orderStatus: head.orderStatus,
    latestTransferStatus: logisticsStatus?.statusName ?? '',
    isAllowAdvancDeliver: 1,
    expireDate: order.validUntil ?? '',
    statusInfos,
    dispatchCenter: head.orgName,
    orderLines: items,
    erpList: notes.map(({ id, sapOrderCode, orgCode, statusCode }) => ({
      id,
      sapOrderCode,
      orgCode,
      statusCode,
    })),
    nowStatuses: byId(({ statusCode }) => statusCode),
    sapOrderItems: byId(note => note.items),
    logisticsStatus: byId(({ stations }) => stations),
  };
}

const ownOrder = (context: Context, id: unknown) => orderIn({ ...context, fields: { id } });

/** Cancels whole lines, or some pieces of them. */
function cancelLines(context: Context) {
  const { id, ids = `${id}`, nums = '' } = context.fields;
  const lineIds = `${ids}`.split(',');
  const order =
    context.world.orders.find(({ lines }) => lines.some(line => lineIds.includes(`${line.id}`))) ??
    refuse('订单不存在');
  const pieces = new Map(
    order.lines
      .filter(line => lineIds.includes(`${line.id}`))
      .map(line => {
        const count = `${nums}`.split(',')[lineIds.indexOf(`${line.id}`)];
        return [line.id, count ? Number(count) : line.quantity - line.cancelled];
      }),
  );
  cancelOrder(context.world, ownOrder(context, order.id), pieces);
}

/** Approves or rejects orders, which only the seller can do. */
const review = (context: Context, decide: (order: Order) => void) => {
  for (const id of `${context.fields.ids}`.split(',')) {
    const order = ownOrder(context, id);
    if (order.sellerId !== context.account.customerId) refuse('订单由销售方处理');
    decideClaimedOrder(context.world, order, () => decide(order));
  }
  return { msg: 'success' };
};

export const orderDetailFamily = [
  ...main({
    'GET /order/orderLine.nd': context => detailOf(context.world, orderIn(context)),
    'GET /order/cancelOrder.nd': context => cancelOrder(context.world, orderIn(context)),
    'POST /order/cancelLine.nd': cancelLines,
    'POST /order/agreeOrders.nd': context =>
      review(context, order => approve(context.world, order, portionsFor(context.world, order))),
    'POST /order/disAgreeOrders.nd': context =>
      review(context, order => reject(context.world, order)),
    'POST /orderServiceFee/selectServiceFee.nd': ({ world, fields }) => {
      const itemIds: unknown[] = fields.orderItemIds ?? [];
      const lines = world.orders
        .filter(({ feeCode }) => feeCode)
        .flatMap(order => {
          const fee = world.fees.find(({ code }) => code === order.feeCode);
          return order.lines.map(({ id }, index) => ({ id, fee: fee?.items[index]?.fee ?? 0 }));
        });
      const items = lines
        .filter(({ id }) => itemIds.some(itemId => `${itemId}` === `${id}`))
        .map(({ id, fee }) => ({ orderItemId: id, serviceFee: fee }));
      const total = toCents(items.reduce((sum, { serviceFee }) => sum + serviceFee, 0));
      return { data: { items, total } };
    },
    'POST /orderServiceFee/queryUserByPhoneAndShopCode.nd': ({ world, account, fields }) => {
      const { id } = customerOf(world, account);
      const user = world.potentialUsers.find(
        ({ custInfoId, phone }) => custInfoId === id && phone === fields.phone,
      );
      return { data: `${user?.id ?? 0}` };
    },
  }),
  ...dms({
    findSalesOrderByBhoOrder: ({ world, fields }: { world: World; fields: Fields }) => ({
      data: world.orders
        .filter(({ code }) => code === fields.bhoOrder)
        .map(order => ({ id: order.id, documentNum: saleNum(order) })),
    }),
  }),
];
