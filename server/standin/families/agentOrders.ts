/*
 * Serves the orders that a dealer places with an agent, and the agent's view of its own
 * distributors. Orders are first limited to the account's purchases with a seller, then turned
 * into rows that combine purchase, progress and lading data, and finally filtered and paged.
 * Cancelling starts from the same limited set, so an order of another account can't be reached by
 * its id.
 */
import { isWithin } from '../dates';
import { type Context, dms, type Fields, paged, refuse } from '../kit';
import type { World } from '../world';
import { customerOf } from '../world/accounts';
import { ladingDocuments } from '../world/ladings';
import { type Order, outboundNum, purchasesOf } from '../world/orders';
import { cancelOrder } from '../world/placeOrder';
import { trackOf } from '../world/progress';
import { purchaseOf } from '../world/purchases';

/**
 * Purchases without a `sellerId` are left out here, for the list as well as for cancelling.
 */
const ordersOf = ({ world, account }: Pick<Context, 'world' | 'account'>) =>
  purchasesOf(world, account.customerId).filter(({ sellerId }) => sellerId);

/** A row of the buyer's list of orders with agents. */
function rowOf(world: World, order: Order) {
  // Takes the items out of the head, because they are added again below with their lading data.
  const { purchaseOrderItem, ...head } = purchaseOf(world, order);
  // The first entry of the track supplies the status shown in the row. With an empty track `last`
  // is undefined, and so is `omsOrderStatusItem`.
  const [last] = trackOf(world, order);
  return {
    ...head,
    omsOrderStatusItem: last && {
      orderStatusName: last.statusName,
      inOutBoundNo: outboundNum(order),
      extendCode1: last.statusDate,
    },
    purchaseOrderItem: purchaseOrderItem.map((item, index) => {
      // Items and order lines are paired by position, so `purchaseOf` has to keep the order of
      // `order.lines`. An item without a line, or a line without a document, gets empty strings,
      // which the filters below can search without a null check.
      const line = order.lines[index];
      const [lading] = line ? ladingDocuments(world, order, line) : [];
      return { ...item, ladingStatus: lading?.ladingStatus ?? '', link: lading?.link ?? '' };
    }),
  };
}

type Row = ReturnType<typeof rowOf>;

/** Filter values: "1" the power of attorney isn't signed; "0" it is signed, or being signed. */
const ladingStates: Record<string, string[]> = { 1: ['0'], 0: ['1', '2'] };

/**
 * Translates the outbound filter into order statuses. A value that isn't listed here matches no
 * row.
 */
const outboundStates: Record<string, string[]> = {
  freeze: ['freeze'],
  dispatched: ['examined'],
  finished: ['finished', 'operated'],
};

/**
 * Works on finished rows, since the filters need the lading fields that `rowOf` adds. An empty
 * term is ignored, and a term about lines is met when one line fits.
 */
function matchesTerms(row: Row, terms: Fields) {
  // `documentNum` is searched in the JSON text of the row, so a hit in another field counts too.
  const { documentNum, link, supplierCode, status, outBoundStatus, materialGroupCode } = terms;
  const lines = row.purchaseOrderItem;
  // For "0" this gives `['1', '2']`. A line without a document has the status '' and fits neither
  // choice.
  const states = ladingStates[terms.ladingItemStatus];
  return (
    (!documentNum || [row, ...lines].some(entry => JSON.stringify(entry).includes(documentNum))) &&
    (!link || lines.some(line => line.link.includes(link))) &&
    (!states || lines.some(line => states.includes(line.ladingStatus))) &&
    (!supplierCode || row.supplierCode === supplierCode) &&
    (!status || row.status === status) &&
    (!outBoundStatus || outboundStates[outBoundStatus]?.includes(row.status)) &&
    (!materialGroupCode || lines.some(line => line.materialGroupCode === materialGroupCode)) &&
    isWithin(row.documentDate, terms.startDocumentDate, terms.endDocumentDate)
  );
}

export const agentOrderFamily = dms({
  findDistributorPurchaseOrderList: context => {
    const { terms = {} } = context.fields;
    const rows = ordersOf(context)
      .map(order => rowOf(context.world, order))
      .filter(row => matchesTerms(row, terms));
    return paged(rows, context.fields);
  },
  findNormalSalesOrderCustomer: ({ world, account, fields }) => {
    // Distributors name their parent by `kdvCode`, not by id, so the account's own code is looked
    // up first.
    const { kdvCode } = customerOf(world, account);
    const distributors = world.customers.filter(
      ({ parentKdvCode, customerName, legalPerson, customerCode }) =>
        parentKdvCode === kdvCode &&
        [customerName, legalPerson, customerCode].join().includes(fields.filterStr ?? ''),
    );
    // Uses the first address found for the dealer, or an empty text if there is none.
    const address = (dealer: number) =>
      world.addresses.find(({ customerId }) => customerId === dealer)?.address ?? '';
    return paged(
      distributors.map(customer => ({
        ...customer,
        customerKdvCode: customer.kdvCode,
        address: address(customer.id),
      })),
      fields,
    );
  },
  cancelPurchaseOrderByDistributor: context => {
    const order = ordersOf(context).find(
      ({ id }) => `${id}` === `${context.fields.purchaseOrderId}`,
    );
    // An id that isn't among the account's agent orders takes the `refuse` branch. The comparison
    // above uses strings, so a number and its text form are equal.
    cancelOrder(context.world, order ?? refuse('订单不存在'));
  },
});
