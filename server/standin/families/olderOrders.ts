import { day, isWithin } from '../dates';
import { type Context, main, page, refuse } from '../kit';
import { deliveryNotes } from '../world/deliveryNotes';
import { rateOrder } from '../world/judgements';
import { costOf } from '../world/money';
import { purchasesOf } from '../world/orders';
import { productOf } from '../world/products';
import { makerOrder } from '../world/purchases';

declare module '../world/orders' {
  interface Order {
    /** The last day of the order, after its buyer has extended it. */
    validUntil?: string;
  }
}

const purchases = ({ world, account }: Context) =>
  purchasesOf(world, account.customerId).filter(({ sellerId }) => !sellerId);

const asked = (ask: Context, id: unknown) =>
  purchases(ask).find(order => `${order.id}` === `${id}`) ?? refuse('订单不存在');

/** What the older pages of orders from the maker ask and do. */
export const olderOrderFamily = main({
  'POST /custRoutineOrder/routineOrderList.htm': ask => {
    const { world, fields } = ask;
    const rows = purchases(ask)
      .filter(({ type }) => type === 'routine')
      .map(order => {
        const { group } = productOf(world, order.lines[0]?.productId);
        const head = makerOrder(world, order);
        return {
          id: order.id,
          orderCode: order.code,
          status: head.orderStatus,
          orgId: head.orgId,
          orgName: head.orgName,
          createdDate: order.created,
          matkl: group.id,
          matklName: group.name,
          weekname: '12/28-01-03',
          orderAmt: costOf(order),
        };
      })
      .filter(
        row =>
          row.orderCode.includes(fields.orderCode ?? '') &&
          row.weekname.includes(fields.weekName ?? '') &&
          (!fields.orderStatus || row.status === fields.orderStatus) &&
          (!fields.orgId || `${row.orgId}` === `${fields.orgId}`) &&
          (!fields.matkl || `${row.matkl}` === `${fields.matkl}`) &&
          isWithin(row.createdDate, fields.orderDateStart, fields.orderDateEnd),
      );
    const { list, totalPage } = page(rows, fields);
    return { list, totalPages: totalPage };
  },

  'POST /order/updateDate.nd': ask => {
    const order = asked(ask, ask.fields.id);
    if (order.done.cancelled || !(ask.fields.startDate > day())) return 'N';
    order.validUntil = ask.fields.startDate;
    return 'Y';
  },

  'GET /orderEvaluation/orderEvaluationList.nd': ask => {
    const { world, fields } = ask;
    const rows = purchases(ask).flatMap(order => {
      const said = world.judgements.find(({ orderId }) => orderId === order.id);
      const [note] = deliveryNotes(world, order);
      if (!said || !note) return [];
      const items = makerOrder(world, order).items.map(line => ({
        defaultImg: line.defaultImg,
        b2bName: line.b2bName,
        z_color: line.color,
        billPrice: line.billPrice,
        erpQty: line.erpQty,
        salesOrderId: order.id,
      }));
      const codes = { sapOrderCode: note.sapOrderCode, orderCode: order.code };
      return [{ ...said, ...codes, orderDate: order.created, items }];
    });
    const { list, totalPage } = page(
      rows.filter(
        row =>
          row.sapOrderCode.includes(fields.erpOrderNum ?? '') &&
          row.orderCode.includes(fields.orderNum ?? '') &&
          isWithin(row.evaluationDate, fields.beginDate, fields.endDate),
      ),
      fields,
    );
    return { orderList: list, totalPages: totalPage };
  },
  'POST /orderEvaluation/init.nd': ask => {
    const { id } = asked(ask, ask.fields.orderId);
    return { productEvaluate: ask.world.judgements.find(({ orderId }) => orderId === id) };
  },
  'POST /orderEvaluation/saveEvaluate.nd': ask =>
    rateOrder(ask.world, asked(ask, ask.fields.orderId), ask.fields),
});
