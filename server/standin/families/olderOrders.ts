/*
 * Serves the older pages for a customer's orders from the maker: the list of routine orders, the
 * extension of an order's validity, and the ratings of delivered orders. Everything starts from
 * purchases, which keeps the account's orders without a seller, and purchaseBy picks one of them
 * or refuses. The lists build their rows first and filter them afterwards, since they filter by
 * values that come from makerOrder, delivery notes or judgements.
 */
import { day, isWithin } from '../dates';
import { type Context, main, page, refuse } from '../kit';
import { deliveryNotes } from '../world/deliveryNotes';
import { rateOrder } from '../world/judgements';
import { costOf } from '../world/money';
import { purchasesOf } from '../world/orders';
import { productOf } from '../world/products';
import { makerOrder } from '../world/purchases';

/**
 * Merges a field into the Order type of the world module, so that updateDate.nd can store the new
 * day on the order itself. It has no effect at run time.
 */
declare module '../world/orders' {
  interface Order {
    /** The last day on which the order is valid, if the buyer has extended it. */
    validUntil?: string;
  }
}

/**
 * An order with a sellerId was bought from another seller and is left out.
 */
const purchases = ({ world, account }: Context) =>
  purchasesOf(world, account.customerId).filter(({ sellerId }) => !sellerId);

/**
 * Searches only the account's own purchases, so the id of another customer's order is refused like
 * an unknown one.
 */
const purchaseBy = (context: Context, id: unknown) =>
  purchases(context).find(order => `${order.id}` === `${id}`) ?? refuse('订单不存在');

/** Requests of the older pages for orders from the maker. */
export const olderOrderFamily = main({
  'POST /custRoutineOrder/routineOrderList.htm': context => {
    const { world, fields } = context;
    const rows = purchases(context)
      .filter(({ type }) => type === 'routine')
      .map(order => {
        // The product of the first line gives the group for the whole order, in the answer as well
        // as in the matkl filter.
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

  'POST /order/updateDate.nd': context => {
    const order = purchaseBy(context, context.fields.id);
    // The new day must lie after today, so today itself gives N. Written as a negated ">", the
    // test also catches a missing startDate, since a comparison with undefined is false.
    if (order.done.cancelled || !(context.fields.startDate > day())) return 'N';
    order.validUntil = context.fields.startDate;
    return 'Y';
  },

  'GET /orderEvaluation/orderEvaluationList.nd': context => {
    const { world, fields } = context;
    const rows = purchases(context).flatMap(order => {
      // An order appears only if it has both a judgement and a delivery note; for the others
      // flatMap adds no row.
      const judgement = world.judgements.find(({ orderId }) => orderId === order.id);
      // The first note supplies the sapOrderCode, even if the order has several.
      const [note] = deliveryNotes(world, order);
      if (!judgement || !note) return [];
      const items = makerOrder(world, order).items.map(line => ({
        defaultImg: line.defaultImg,
        b2bName: line.b2bName,
        z_color: line.color,
        billPrice: line.billPrice,
        erpQty: line.erpQty,
        salesOrderId: order.id,
      }));
      const codes = { sapOrderCode: note.sapOrderCode, orderCode: order.code };
      // The codes are spread after the judgement, so they win over fields of the same name.
      return [{ ...judgement, ...codes, orderDate: order.created, items }];
    });
    // The dates limit the day of the rating, not that of the order. Filtering comes before paging,
    // so the number of pages fits the filtered rows.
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
  'POST /orderEvaluation/init.nd': context => {
    // Looks up the order first, so a foreign or unknown id is refused. For an order that isn't
    // rated yet, productEvaluate is undefined.
    const { id } = purchaseBy(context, context.fields.orderId);
    return { productEvaluate: context.world.judgements.find(({ orderId }) => orderId === id) };
  },
  'POST /orderEvaluation/saveEvaluate.nd': context =>
    rateOrder(context.world, purchaseBy(context, context.fields.orderId), context.fields),
});
