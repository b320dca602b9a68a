import { isWithin } from '../dates';
import { type Context, dms, type Fields, paged, refuse } from '../kit';
import { customerOf } from '../world/accounts';
import { deliveryNotes } from '../world/deliveryNotes';
import { purchaseOf, receiveAll, toReceive } from '../world/purchases';

/** Purchases that the dealer can receive, or has received recently. */
function rows({ world, account }: Context) {
  const clerk = world.accounts.find(({ customerId }) => customerId === account.customerId);
  return toReceive(world, account.customerId).map(order => {
    const { purchaseOrderItem, ...head } = purchaseOf(world, order);
    return {
      ...head,
      soNum: order.sellerId ? '' : deliveryNotes(world, order)[0]?.sapOrderCode,
      userName: clerk?.userName ?? '',
      purchaseOrderItem: purchaseOrderItem.map(line => ({
        ...line,
        // In this list, all ordered pieces count as expected, even cancelled ones.
        waitStockBQty: line.orderedQty - line.shippedQty,
      })),
    };
  });
}

type Row = ReturnType<typeof rows>[number];

const matchesFilters = (row: Row, terms: Fields) =>
  (!terms.supplierCode || row.supplierCode === terms.supplierCode) &&
  (!terms.maters || row.purchaseOrderItem.some(line => line.materialGroupCode === terms.maters)) &&
  (!terms.deliveryTypeCode || row.deliveryTypeCode === terms.deliveryTypeCode) &&
  row.documentNum.includes(terms.documentNum ?? '') &&
  row.userName.includes(terms.userName ?? '') &&
  isWithin(row.documentDate, terms.startDocumentDate, terms.endDocumentDate);

/** Receiving purchases into the stock, several at once. */
export const receivingFamily = dms({
  findSupplierByDealer: ({ world, account }) => {
    const agent = world.customers.find(
      ({ kdvCode }) => kdvCode === customerOf(world, account).parentKdvCode,
    );
    return {
      supplier: [
        ...world.organisations.map(({ id, code, name }) => ({
          orgId: id,
          supplierCode: code,
          fullName: name,
        })),
        ...(agent
          ? [{ orgId: '', supplierCode: agent.kdvCode, fullName: agent.customerName }]
          : []),
      ],
    };
  },
  findMaterialGroupBySupplier: ({ world, fields }) => ({
    materialGroup: Object.fromEntries(
      world.materialGroups
        .filter(({ orgId }) => !fields.orgId || `${orgId}` === `${fields.orgId}`)
        .map(({ code, name }) => [code, name]),
    ),
  }),
  findPurchaseOrderList: context =>
    paged(
      rows(context).filter(row => matchesFilters(row, context.fields.terms ?? {})),
      context.fields,
    ),
  purchaseOrderBatchIn: ({ world, account, fields }) => {
    const receivable = toReceive(world, account.customerId);
    const orders = [fields.purchaseOrderIds ?? []]
      .flat()
      .map(
        id =>
          receivable.find(order => `${order.id}` === `${id}`) ?? refuse('订单已入库，请勿重复入库'),
      );
    if (orders.some(({ deliveryCode }) => deliveryCode === '04') && !fields.storeCode)
      refuse('请选择门店');
    for (const order of orders) receiveAll(world, order, `${fields.warehouseId}`);
  },
});
