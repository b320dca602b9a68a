import { stamp } from '../dates';
import { type Context, dms, type Fields, main, mainOpen, refuse, relayed } from '../kit';
import type { World } from '../world';
import { addToWorld } from '../world';
import { confirmNote, deliveryNotes } from '../world/deliveryNotes';
import { type Order, outboundNum, saleNum } from '../world/orders';
import { cancelOrder } from '../world/placeOrder';
import { gatewayProduct, productOf } from '../world/products';
import { hasReached, trackOf } from '../world/progress';
import { purchaseOf } from '../world/purchases';
import { askMaker } from '../world/questions';
import { saleOf } from '../world/sales';
import { warehousesOf } from '../world/stock';

declare module '../world' {
  interface World {
    /** Opinions about deliveries. `appraiseType` is 1 for questions, 2 for complaints and 3 for ratings. */
    advice: (Fields & { orderCode: string; appraiseType: number })[];
  }
}
addToWorld('advice', () => []);

const purchases = ({ world, account }: Context) =>
  world.orders.filter(({ customerId, sellerId }) => customerId === account.customerId && !sellerId);

/** Finds the order and the delivery note with a number. */
function noteOf(
  context: Context,
  isMatch: (note: ReturnType<typeof deliveryNotes>[number]) => boolean,
) {
  for (const order of purchases(context)) {
    const note = deliveryNotes(context.world, order).find(isMatch);
    if (note) return { order, note };
  }
  return refuse('发货单不存在');
}

function cancelNote(context: Context) {
  const { order, note } = noteOf(
    context,
    ({ sapOrderCode }) => sapOrderCode === `${context.fields.sapOrderCode}`,
  );
  const openPieces = note.lines.map(line => [line.id, line.quantity - line.cancelled] as const);
  cancelOrder(context.world, order, new Map(openPieces));
  return { msg: '取消申请已提交' };
}

declare module '../world/orders' {
  interface Order {
    /** Set if the pick-up was cancelled. */
    calledOff?: boolean;
    /** The tracking number of a parcel for a customer of the mall. */
    waybill?: string;
  }
}

/** Finds an order of which the dealer is the buyer or the seller. */
const orderIn = ({ world, account }: Context, id: unknown): Order =>
  world.orders.find(
    order =>
      `${order.id}` === `${id}` && [order.customerId, order.sellerId].includes(account.customerId),
  ) ?? refuse('订单不存在');

const approvalFields = ({ done }: Order) => ({
  examBy: done.approved && '王磊',
  examTime: done.approved,
});

/** The outbound lines of an approved order from a dealer's warehouse. */
function outboundLines(world: World, order: Order) {
  const isShipped = hasReached(world, order, 'shipped');
  const status = order.calledOff ? '物流已取消' : isShipped ? '已出库' : '待出库';
  const stvId = isShipped || order.calledOff ? undefined : order.id;
  return {
    isCreateDocumentSelf: true,
    isProtoType: false,
    wmrOutWarehouseType: order.dataSource === 'O2O' ? '70' : '20',
    outBoundItem: (hasReached(world, order, 'approved') ? order.lines : []).map(line => ({
      ...gatewayProduct(productOf(world, line.productId)),
      documentNum: outboundNum(order),
      stvId,
      status,
      warehouseName: warehousesOf(world, order.sellerId ?? 0)[0]?.name ?? '',
      address: order.address,
      documentDate: order.created,
      price: line.price,
      lastOmsStatusName: trackOf(world, order)[0]?.statusName ?? '',
      bactualQty: line.quantity - line.cancelled,
      outQty: isShipped ? line.quantity - line.cancelled : 0,
      shippedQty: line.received,
      cancelQty: line.cancelled,
    })),
  };
}

const tags: Record<number, string[]> = {
  1: ['发货时间', '配送路线', '到货数量', '费用'],
  2: ['送货延迟', '服务态度', '商品破损', '错发漏发'],
  3: ['送货准时', '包装完好', '师傅热情', '沟通及时', '送货延迟', '包装破损'],
};

/** The logistics page that shows a lorry on its route. */
const routePage = `<!doctype html><html lang="zh-CN"><meta charset="utf-8">
<meta name="viewport" content="width=device-width,initial-scale=1">
<style>body{margin:0;background:#E8F1EE;font:12px system-ui,sans-serif;color:#4E5969}svg{display:block;width:100%}</style>
<svg viewBox="0 0 375 400" preserveAspectRatio="xMidYMid slice"><g stroke="#fff" stroke-width="10" fill="none"><path d="M-10 90 190 60 400 130M60-10 110 420M300-10 250 420M-10 300 400 250"/></g>
<path d="M70 320C120 220 220 240 240 150S300 80 310 60" fill="none" stroke="#00AAA6" stroke-width="5" stroke-dasharray="1 9" stroke-linecap="round"/>
<circle cx="70" cy="320" r="7" fill="#86909C"/><circle cx="310" cy="60" r="7" fill="#F53F3F"/><circle cx="236" cy="170" r="13" fill="#00AAA6"/>
<text x="84" y="336">中心仓</text><text x="262" y="44">收货地址</text><text x="236" y="174" text-anchor="middle" fill="#fff">车</text></svg>
<script>
  const params = new URLSearchParams(location.hash.split('?')[1]);
  const show = height => document.querySelector('svg').style.height = (Number(height) + 54) + 'px';
  show(params.get('defaultHeight'));
  addEventListener('message', ({ data }) => show(data));
</script></html>`;

export const shippingFamily = [
  ...main({
    'POST /order/confirmReceipt.nd': context => {
      const { order, note } = noteOf(context, ({ id }) => `${id}` === `${context.fields.sapId}`);
      confirmNote(context.world, order, note.id);
    },
    'POST /order/cancelSapOrderFlowStart.nd': cancelNote,
    'GET /wuliu/sign.nd': ({ fields }) => `${fields.systemSource}-${fields.content}`,
    'POST /orderAppraise/queryAppraise.nd': ({ world, fields }) => {
      const opinions = world.advice.filter(({ orderCode }) => orderCode === fields.orderCode);
      return {
        type1: opinions.filter(({ appraiseType }) => appraiseType !== 3),
        type3: opinions.find(({ appraiseType }) => appraiseType === 3) ?? null,
      };
    },
    'POST /orderAppraise/queryTag.nd': ({ fields }) => ({
      date: (tags[fields.appraiseType] ?? [])
        .slice(...(fields.starNumber && fields.starNumber < 4 ? [4] : [0, 4]))
        .map((tag, index) => ({ id: fields.appraiseType * 10 + index, tag })),
    }),
    'POST /orderAppraise/save.nd': ({ world, account, fields }) => {
      // Before the dealer writes a complaint, the app shows the hotline.
      if (fields.appraiseType === 2 && fields.outType)
        return {
          outType: 1,
          outPhone: '4000000000',
          outMessage: '投诉将在24小时内回复，紧急问题请拨打4000000000联系客服。',
        };
      world.advice.unshift({
        ...(fields as World['advice'][0]),
        createdDateStr: stamp(),
      });
      if (fields.appraiseType < 3)
        askMaker(world, account.account, {
          kind: fields.appraiseType === 2 ? '投诉' : '咨询',
          title: `订单${fields.orderCode}`,
          text: [fields.tagNames, fields.remark].filter(Boolean).join('，'),
        });
    },
  }),
  ...mainOpen({
    'GET /route/index.html': () =>
      new Response(routePage, { headers: { 'content-type': 'text/html; charset=utf-8' } }),
  }),
  ...relayed({ cancelZhshSapOrder: cancelNote }),
  ...dms({
    getPurchaseOrderProcess: context => {
      const order = orderIn(context, context.fields.purchaseOrderId);
      const { purchaseOrderItem, ...head } = purchaseOf(context.world, order);
      return {
        data: { ...head, ...approvalFields(order), ...outboundLines(context.world, order) },
      };
    },
    getSalesOrderProcess: context => {
      const order = orderIn(context, context.fields.salesOrderId);
      const { salesOrderItem, statusCode, ...head } = saleOf(
        context.world,
        order,
        context.account.customerId,
      );
      const { waybill: shipmentSerialNo = '' } = order;
      return {
        data: {
          ...head,
          status: statusCode,
          shipmentSerialNo,
          ...outboundLines(context.world, order),
        },
      };
    },
    findOmsOrderStatus: ({ world, fields }) => {
      const order = world.orders.find(order => outboundNum(order) === fields.stvNum);
      if (!order) return {};
      const omsOrderStatus = trackOf(world, order).map(station => ({
        orderStatusName: station.statusName,
        extendCode1: `您的订单${saleNum(order)}`,
        createDate: station.statusDate,
      }));
      return { data: { stvModelObj: { stvNum: fields.stvNum, omsOrderStatus } } };
    },
    omsOrderCancle: context => {
      const order = orderIn(context, context.fields.stvId);
      if (hasReached(context.world, order, 'shipped')) refuse('货物已发出，物流无法取消');
      if (order.calledOff) refuse('物流已取消');
      order.calledOff = true;
      return { msg: '物流取消成功' };
    },
    getListCompany: () => ({ data: [{ HY: '海燕快递' }, { BF: '北方速运' }, { LT: '蓝天物流' }] }),
    addShopmentDetail: context => {
      const order = orderIn(context, context.fields.orderId);
      if (order.waybill) refuse('该订单已有运单号');
      order.waybill = `${context.fields.shipmentSerialNo}`;
    },
    toOmsView: ({ world, fields, origin }) => {
      const isSigned =
        world.orders.some(
          order =>
            hasReached(world, order, 'signed') &&
            (outboundNum(order) === fields.documentNum ||
              deliveryNotes(world, order).some(note => note.sapOrderCode === fields.documentNum)),
        ) || world.adjustments.some(({ documentNum }) => documentNum === fields.documentNum);
      return { data: isSigned ? [`${origin}/kdvapi/product/viewImg.api?productId=1`] : [] };
    },
  }),
];
