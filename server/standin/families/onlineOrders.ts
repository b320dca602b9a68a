/*
 * Serves the orders of the online shop: search, details, delivery documents, invoices, service
 * jobs and the route of a delivery. The world stores only the orders; documents, invoice numbers
 * and service jobs are derived from them on each request, so they need no storage of their own.
 * findOrder is the common entry for handlers that concern one order, and it refuses an unknown
 * code.
 */
import { day, hoursAfter, isWithin } from '../dates';
import { bare, type Context, main, mainOpen, page, refuse } from '../kit';
import { pdf } from '../pdf';
import type { World } from '../world';
import { type OnlineOrder, onlineStates } from '../world/onlineOrders';

/**
 * One receiver shared by the order records and the service jobs. A filter by name or mobile
 * therefore matches either all jobs or none.
 */
const user = {
  goodReceiverName: '韩雪梅',
  goodReceiverMobile: '13900001117',
  goodReceiverAddress: '山东省青岛市崂山区中韩街道云岭路18号2单元601',
};

/**
 * Takes state and delivery out of the record: the state goes out as its label, and the delivery is
 * added again only by soDetail.nd.
 */
const orderRecord = ({ state, delivery, ...order }: OnlineOrder) => ({
  ...order,
  ...user,
  orderStatus: onlineStates[state],
  sysSource: '自营商城',
  merchantName: '澜岳电商',
  outOrderCode: `GD${order.orderCode}`,
});

const findOrder = ({ world, fields }: Pick<Context, 'world' | 'fields'>) =>
  world.onlineOrders.find(({ orderCode }) => orderCode === fields.orderCode) ??
  refuse('订单不存在');

/** The service provider's delivery documents: one for the goods, one for their accessories. */
function documentsOf({ orderCode, state, delivery, orderCreateTime, products }: OnlineOrder) {
  // Without a service company there are no delivery documents, and the answer is an empty list.
  if (!delivery.serviceCompanyCode) return [];
  const status = onlineStates[state];
  // The second document has no products. Position plus one ends the codes, so the order A7 gets
  // SOA71 and SOA72.
  return [products, []].map((items, index) => ({
    sapSoCode: `SO${orderCode}${index + 1}`,
    doCode: `DO${orderCode}${index + 1}`,
    status,
    orderCreateTime,
    products: items,
  }));
}

/**
 * Listed from the earliest step to the latest, because the position also sets the time of a step
 * in routeLegList.
 */
const legs = ['仓库已接单', '货物已出库', '货物已到达青岛配送中心', '服务商正在配送'];

const workStates = [
  ['1', '待派工'],
  ['15', '服务中'],
  ['16', '已完成'],
  ['20', '已改约'],
] as const;

/** Service jobs for orders: delivery and installation. */
const workOrders = (world: World) =>
  world.onlineOrders
    .filter(({ quorinOrder }) => quorinOrder)
    .map((order, index) => {
      // The states are dealt out in turn: positions 0 to 3 get the four states, and position 4
      // starts again with the first. Positions count only orders with quorinOrder, so a change to
      // the list can shift the states of later jobs.
      const [dealStatusCode, dealStatus] = workStates[index % workStates.length] ?? workStates[0];
      // A job that still waits for assignment has neither a service number nor a station yet, so
      // both are null.
      const isNew = dealStatusCode === '1';
      return {
        dealStatusCode,
        dealStatus,
        externalorderno: `GD${order.orderCode}`,
        Customer_Name: user.goodReceiverName,
        mobile: user.goodReceiverMobile,
        address: user.goodReceiverAddress,
        crmOrderNo: isNew ? null : `FW${order.orderCode}`,
        product_name: order.products[0]?.productModel,
        brand: '澜岳',
        appointmenttime: hoursAfter(order.orderCreateTime, 72),
        purchaseMarket: '澜岳电商',
        Station_name: isNew ? null : '崂山服务站',
        created: order.orderCreateTime,
      };
    });

export const onlineOrderFamily = [
  ...main({
    'GET /zorq/soParam.nd': ({ world }) => ({
      data: {
        matkls: Object.fromEntries(world.materialGroups.map(({ id, name }) => [id, name])),
        orderStatus: onlineStates,
      },
    }),
    'POST /zorq/soQuery.nd': ({ world, fields }) => {
      // orderStatus is the key of a state, not its label. modelName is searched in the text of the
      // whole product list, so one matching product is enough.
      const { orderStatus, matklId, orderCode, modelName, startTime, endTime } = fields;
      const orders = world.onlineOrders.filter(
        order =>
          (!orderStatus || order.state === `${orderStatus}`) &&
          (!matklId || order.matklId === matklId) &&
          order.orderCode.includes(orderCode ?? '') &&
          JSON.stringify(order.products).includes(modelName ?? '') &&
          isWithin(order.orderCreateTime, startTime, endTime),
      );
      const { list, totalPage } = page(orders, fields);
      return { data: { list: list.map(orderRecord), totalPages: totalPage } };
    },
    'GET /zorq/soDetail.nd': context => {
      const order = findOrder(context);
      // Sums price times quantity: two pieces at 1500 and one at 800 make 3800. The start value of
      // 0 covers an order without products.
      const totalAmount = order.products.reduce(
        (sum, { productPriceSale, productItemNum }) => sum + productPriceSale * productItemNum,
        0,
      );
      // The delivery is spread after the record, so its fields win where names are equal.
      return { data: { ...orderRecord(order), ...order.delivery, totalAmount } };
    },
    'GET /zorq/soDelivery.nd': context => ({ data: findOrder(context).delivery }),
    'GET /zorq/doQuery.nd': context => ({ data: documentsOf(findOrder(context)) }),
    'GET /zorq/invoices.nd': context => {
      const { orderCode, state, orderCreateTime: invoiceDate } = findOrder(context);
      const invoice = { invoiceDate, invoiceType: '电子普通发票' };
      const picture = `${context.origin}/kdvapi/product/viewImg.api?productId=30001`;
      // Leads to the handler of invoice.api below; the invoice number is appended for each
      // invoice.
      const pdfUrl = `${context.origin}/kdvapi/zorq/invoice.api?number=`;
      // An order in state 10 has no invoices yet. Otherwise there are two, whose numbers end in 1
      // and 2.
      const numbers = state === '10' ? [] : [`FP${orderCode}1`, `FP${orderCode}2`];
      // Only the second invoice gets a picture for its code. The first has an empty address, as
      // its index is 0.
      return {
        data: numbers.map((invoiceNo, index) => ({
          ...invoice,
          invoiceNo,
          qrCodeUrl: index ? picture : '',
          pdfUrl: `${pdfUrl}${invoiceNo}`,
        })),
      };
    },
    'POST /zorq/afterSales.nd': ({ world, fields }) => {
      // An absent filter becomes the empty text, which matches any job.
      const { Customer_Name = '', mobile = '', externalorderno = '' } = fields;
      const jobs = workOrders(world).filter(
        job =>
          job.Customer_Name.includes(Customer_Name) &&
          job.mobile.includes(mobile) &&
          job.externalorderno.includes(externalorderno) &&
          isWithin(job.created, fields.beginTime, fields.endTime),
      );
      // This page names its paging fields differently, so they are mapped to the names that page
      // reads.
      const { list, totalRows } = page(jobs, {
        pageNo: fields.PageIndex,
        pageSize: fields.PageSize,
      });
      return bare({ ErrorCode: 0, msg: '', Data: { OrderList: list, OrderNum: totalRows } });
    },
  }),
  ...mainOpen({
    'GET /zorq/invoice.api': ({ fields }) => pdf(`Invoice ${fields.number}`),
    'GET /wxNewRoute/routeLegList': ({ fields }) => {
      // The sign must be the source and the order number joined by a hyphen: source X and order 12
      // need X-12. The order itself isn't looked up, so the same steps are returned for any
      // number.
      if (fields.sign !== `${fields.systemSource}-${fields.orderNumber}`) refuse('签名无效');
      // The steps lie an hour apart, counted from 08:00 today: the fourth has index 3 and falls on
      // 11:00. Times are given out first and the list is reversed afterwards, so the latest step
      // comes first.
      return {
        data: {
          routeInfos: legs
            .map((message, index) => ({
              status: index ? '运输中' : '已接单',
              message,
              operationTime: hoursAfter(`${day()} 08:00:00`, index),
            }))
            .reverse(),
        },
      };
    },
  }),
];
