/*
 * Moves a dealer's goods between its warehouses and describes such a transfer for the app.
 * transfer() checks the request, moves the stock, reserves the pieces at the destination and
 * stores the document. No status is stored: transferOf derives it from the hours since the
 * document was created. The seed at the end goes through transfer() as well, with the world's
 * clock set back, so that its stock, reservations and documents agree.
 */
import { hoursAfter, hoursSince, timeIn } from '../dates';
import { type Fields, refuse } from '../kit';
import { addToWorld, type World } from './';
import { deliveryMethods } from './delivery';
import { gatewayProduct, productOf } from './products';
import { checkStatements } from './statements';
import {
  freeOf,
  grades,
  moveStock,
  outgoing,
  type Pieces,
  priceDifferences,
  reserve,
  warehousesOf,
} from './stock';

/** Goods that a dealer moves from one of its warehouses to another. */
interface Transfer {
  documentNum: string;
  customerId: number;
  created: string;
  /** The data from the form, without the products. */
  head: Fields;
  /**
   * The id identifies the line in the ladings, where transferOf looks it up.
   */
  items: (Pieces & { id: number })[];
}

declare module './' {
  interface World {
    transfers: Transfer[];
  }
}

/** Hours until the goods have arrived, and until the warehouse has picked them. */
const [transportHours, pickingHours] = [24, 1];

/**
 * Moves goods between warehouses. Both stocks change at once, so that the total is always right. The goods are
 * reserved until they have arrived.
 */
export function transfer(world: World, customerId: number, head: Fields, items: Pieces[]) {
  const { wmrOutWarehouse, wmrInWarehouse } = head;
  if (!items.length) refuse('请选择商品');
  // The form's values have no fixed type, so both are compared as text: 700101 and '700101' are
  // the same warehouse.
  if (`${wmrOutWarehouse}` === `${wmrInWarehouse}`) refuse('移出仓库和移入仓库不能相同');
  // Written as a negation so that NaN and undefined are refused too; `quantity <= 0` would let
  // them pass.
  if (items.some(({ quantity }) => !(quantity > 0))) refuse('调拨数量不正确');
  // Like the checks above, this comes before the first change, so a refusal leaves no half-made
  // transfer.
  checkStatements(world, customerId);
  const documentNum = `YK${world.nextId()}`;
  // Both directions go into one call, because moveStock does nothing if a part of the list is
  // impossible. With two calls, goods could leave one warehouse without reaching the other.
  moveStock(
    world,
    customerId,
    [
      ...items.map(item => outgoing({ ...item, wmrWarehouse: `${wmrOutWarehouse}` })),
      ...items.map(item => ({ ...item, wmrWarehouse: `${wmrInWarehouse}` })),
    ],
    { transactionType: '移库', stvNum: documentNum },
  );
  // The pieces already count as stock of the destination, so they are reserved there, under the
  // transfer's number, until 24 hours from now.
  const arriving = items.map(item => ({ ...item, wmrWarehouse: `${wmrInWarehouse}` }));
  reserve(world, customerId, documentNum, arriving, hoursAfter(timeIn(world), transportHours));
  world.transfers.unshift({
    documentNum,
    customerId,
    created: timeIn(world),
    head,
    items: items.map(item => ({ ...item, id: world.nextId() })),
  });
  return documentNum;
}

export const transferStates: Record<string, string> = { 10: '运输中', 20: '已完成' };

/** A transfer with the field names that the app expects. */
export function transferOf(world: World, { customerId, ...document }: Transfer) {
  const { documentNum, created, head, items } = document;
  // Gives undefined for a code that isn't among the dealer's warehouses.
  const nameOf = (warehouse: unknown) =>
    warehousesOf(world, customerId).find(({ code }) => code === `${warehouse}`)?.name;
  const [from, to] = [nameOf(head.wmrOutWarehouse), nameOf(head.wmrInWarehouse)];
  // The limit itself counts as arrived: after 23 hours the status is '10', after 24 hours it is
  // '20'.
  const hasArrived = hoursSince(world, created) >= transportHours;
  const status = hasArrived ? '20' : '10';
  const station = (orderStatusName: string, wmrInWarehouseName: unknown, createDate: string) => ({
    orderStatusName,
    wmrInWarehouseName,
    createDate,
  });
  return {
    documentNum,
    orderCode: documentNum,
    status,
    statusName: transferStates[status],
    orgName: world.organisations.find(({ id }) => `${id}` === `${head.orgId}`)?.name,
    documentDate: created.slice(0, 10),
    wmrOutWarehouse: `${head.wmrOutWarehouse}`,
    wmrInWarehouse: `${head.wmrInWarehouse}`,
    wmrOutWarehouseName: from,
    wmrInWarehouseName: to,
    address: world.addresses.find(({ id }) => `${id}` === `${head.addressId}`)?.address,
    deliveryMode: head.deliveryMode,
    deliveryModeName: deliveryMethods.find(({ code }) => code === head.deliveryMode)?.name,
    contact: head.contact,
    phone: head.phone,
    arrived: hasArrived ? hoursAfter(created, transportHours) : '',
    inDate: created,
    message: head.message,
    staItems: items.map(({ id, productId, quantity, invStatusId = '10' }) => {
      // A lading lists the ids of document lines, not of products, so two lines with the same
      // product can have different ladings. For a line of 2 pieces, bdemandQty is '2.000' from the
      // start, while erpQty is 0 during the first hour and 2 after it.
      const lading = world.ladings.find(({ lines }) => lines.includes(id));
      return {
        ...gatewayProduct(productOf(world, productId)),
        itemId: id,
        ladingStatus: lading ? '2' : '0',
        link: lading?.id,
        invStatus: grades[invStatusId],
        invStatusTypeName: priceDifferences[0],
        bdemandQty: `${quantity}.000`,
        erpQty: hoursSince(world, created) >= pickingHours ? quantity : 0,
      };
    }),
    omsOrderStatus: [
      ...(hasArrived ? [station('已入库', to, hoursAfter(created, transportHours))] : []),
      station('已出库', from, created),
    ],
  };
}

/** The first dealer has moved goods to another warehouse three times. */
addToWorld('transfers', world => {
  // transfer() adds to this list while the seed is still running, so the list must exist before
  // the seed returns it.
  world.transfers = [];
  const [dealer] = world.customers;
  // The three transfers below take one piece each from this shelf; more than 3 free pieces means
  // that at least one stays.
  const shelf = world.stock.find(
    line => line.customerId === dealer?.id && line.invStatusId === '10' && freeOf(world, line) > 3,
  );
  const destination =
    dealer && warehousesOf(world, dealer.id).find(({ code }) => code !== shelf?.wmrWarehouse);
  const address = world.addresses.find(({ customerId }) => customerId === dealer?.id);
  if (!dealer || !shelf || !destination || !address) return [];
  const head = {
    wmrOutWarehouse: shelf.wmrWarehouse,
    wmrInWarehouse: destination.code,
    orgId: productOf(world, shelf.productId).org.id,
    addressId: address.id,
    contact: address.contactPerson,
    phone: address.contactPersonTel,
    message: '门店补货',
  };
  // From oldest to newest, because transfer() puts each document in front of the former ones. The
  // first has arrived, the second is picked and on its way, and the third isn't picked yet.
  for (const [hours, deliveryMode] of [
    [30, '02'],
    [5, '01'],
    [0, '02'],
  ] as const) {
    // A negative value sets the world's clock back. At -30, the transfer is dated 30 hours ago,
    // and its reservation of 24 hours ended 6 hours ago.
    world.ahead = -hours;
    transfer(world, dealer.id, { ...head, deliveryMode }, [
      { productId: shelf.productId, wmrWarehouse: shelf.wmrWarehouse, quantity: 1 },
    ]);
  }
  // The seed has to leave the clock at the present, whatever the last entry of the list above is.
  world.ahead = 0;
  return world.transfers;
});
