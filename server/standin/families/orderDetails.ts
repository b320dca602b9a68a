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

/** An order that the dealer placed, or that a distributor placed with it. */
function found({ world, account, fields }: Context): Order {
  const { id, orderCode } = fields;
  const order = world.orders.find(order =>
    id ? `${order.id}` === `${id}` : order.code === orderCode,
  );
  const mine = [order?.customerId, order?.sellerId].includes(account.customerId);
  return order && mine ? order : refuse('订单不存在');
}

/** The order and its lines as the maker's detail pages read them. */
function detailOf(world: World, order: Order) {
  const { items, statusInfos, logisticsStatus, ...head } = makerOrder(world, order);
  const notes = deliveryNotes(world, order);
  const byId = (of: (note: DeliveryNote) => unknown) =>
    Object.fromEntries(notes.map(note => [note.id, of(note)]));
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

const own = (ask: Context, id: unknown) => found({ ...ask, fields: { id } });

/** Cancels whole lines, or some pieces of each. */
function cancelLines(ask: Context) {
  const { id, ids = `${id}`, nums = '' } = ask.fields;
  const wanted = `${ids}`.split(',');
  const order =
    ask.world.orders.find(({ lines }) => lines.some(line => wanted.includes(`${line.id}`))) ??
    refuse('订单不存在');
  const pieces = new Map(
    order.lines
      .filter(line => wanted.includes(`${line.id}`))
      .map(line => {
        const number = `${nums}`.split(',')[wanted.indexOf(`${line.id}`)];
        return [line.id, number ? Number(number) : line.quantity - line.cancelled];
      }),
  );
  cancelOrder(ask.world, own(ask, order.id), pieces);
}

/** Only the seller may approve or reject an order. */
const reviewed = (ask: Context, decide: (order: Order) => void) => {
  for (const id of `${ask.fields.ids}`.split(',')) {
    const order = own(ask, id);
    if (order.sellerId !== ask.account.customerId) refuse('订单由销售方处理');
    decideClaimedOrder(ask.world, order, () => decide(order));
  }
  return { msg: 'success' };
};

export const orderDetailFamily = [
  ...main({
    'GET /order/orderLine.nd': ask => detailOf(ask.world, found(ask)),
    'GET /order/cancelOrder.nd': ask => cancelOrder(ask.world, found(ask)),
    'POST /order/cancelLine.nd': cancelLines,
    'POST /order/agreeOrders.nd': ask =>
      reviewed(ask, order => approve(ask.world, order, portionsFor(ask.world, order))),
    'POST /order/disAgreeOrders.nd': ask => reviewed(ask, order => reject(ask.world, order)),
    'POST /orderServiceFee/selectServiceFee.nd': ({ world, fields }) => {
      const asked: unknown[] = fields.orderItemIds ?? [];
      const lines = world.orders
        .filter(({ feeCode }) => feeCode)
        .flatMap(order => {
          const fee = world.fees.find(({ code }) => code === order.feeCode);
          return order.lines.map(({ id }, index) => ({ id, fee: fee?.items[index]?.fee ?? 0 }));
        });
      const items = lines
        .filter(({ id }) => asked.some(wanted => `${wanted}` === `${id}`))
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
