import { after, hoursSince, time } from '../dates';
import { type Fields, refuse } from '../kit';
import { remember, type World } from './';
import { goods, productOf } from './products';
import { checkStatements } from './statements';
import { grades, move, type Pieces, taken, warehousesOf } from './stock';
import { deliveryMethods } from './trade';

/** Goods that a dealer moves from one of its warehouses to another. */
interface Transfer {
  documentNum: string;
  customerId: number;
  created: string;
  /** The head as it was sent. */
  head: Fields;
  items: Pieces[];
}

declare module './' {
  interface World {
    transfers: Transfer[];
  }
}

/** Both ways at once: a piece is never in two places, nor in none. */
export function transfer(world: World, customerId: number, head: Fields, items: Pieces[]) {
  const { wmrOutWarehouse, wmrInWarehouse } = head;
  if (!items.length) refuse('请选择商品');
  if (`${wmrOutWarehouse}` === `${wmrInWarehouse}`) refuse('移出仓库和移入仓库不能相同');
  if (items.some(({ quantity }) => !(quantity > 0))) refuse('调拨数量不正确');
  checkStatements(world, customerId);
  const documentNum = `YK${world.nextId()}`;
  move(
    world,
    customerId,
    [
      ...items.map(item => taken({ ...item, wmrWarehouse: `${wmrOutWarehouse}` })),
      ...items.map(item => ({ ...item, wmrWarehouse: `${wmrInWarehouse}` })),
    ],
    { transactionType: '移库', stvNum: documentNum },
  );
  world.transfers.unshift({ documentNum, customerId, created: time(world), head, items });
  return documentNum;
}

/** Hours in which the goods are on their way. */
const way = 24;

/** One transfer by the names of its detail page. */
export function transferOf(world: World, { customerId, ...document }: Transfer) {
  const { documentNum, created, head, items } = document;
  const nameOf = (warehouse: unknown) =>
    warehousesOf(world, customerId).find(({ code }) => code === `${warehouse}`)?.name;
  const [from, to] = [nameOf(head.wmrOutWarehouse), nameOf(head.wmrInWarehouse)];
  const arrived = hoursSince(world, created) >= way;
  const station = (orderStatusName: string, wmrInWarehouseName: unknown, createDate: string) => ({
    ...{ orderStatusName, wmrInWarehouseName, createDate },
  });
  return {
    documentNum,
    statusName: arrived ? '已完成' : '运输中',
    orgName: world.organisations.find(({ id }) => `${id}` === `${head.orgId}`)?.name,
    documentDate: created.slice(0, 10),
    wmrOutWarehouseName: from,
    wmrInWarehouseName: to,
    address: world.addresses.find(({ id }) => `${id}` === `${head.addressId}`)?.address,
    deliveryModeName: deliveryMethods.find(({ code }) => code === head.deliveryMode)?.name,
    contact: head.contact,
    phone: head.phone,
    inDate: created,
    message: head.message,
    staItems: items.map(({ productId, quantity, invStatusId = '10' }) => ({
      ...goods(productOf(world, productId)),
      invStatusTypeName: grades[invStatusId],
      bdemandQty: `${quantity}.000`,
    })),
    omsOrderStatus: [
      ...(arrived ? [station('已入库', to, after(created, way))] : []),
      station('已出库', from, created),
    ],
  };
}

/** One of the first dealer, who fills a store. */
remember('transfers', world => {
  world.transfers = [];
  const [dealer] = world.customers;
  const shelf = world.stock.find(
    line => line.customerId === dealer?.id && line.invStatusId === '10' && line.totalBig > 2,
  );
  const other =
    dealer && warehousesOf(world, dealer.id).find(({ code }) => code !== shelf?.wmrWarehouse);
  const address = world.addresses.find(({ customerId }) => customerId === dealer?.id);
  if (!dealer || !shelf || !other || !address) return [];
  const head = {
    wmrOutWarehouse: shelf.wmrWarehouse,
    wmrInWarehouse: other.code,
    orgId: productOf(world, shelf.productId).org.id,
    addressId: address.id,
    deliveryMode: '02',
    contact: address.contactPerson,
    phone: address.contactPersonTel,
    message: '门店补货',
  };
  transfer(world, dealer.id, head, [
    { productId: shelf.productId, wmrWarehouse: shelf.wmrWarehouse, quantity: 1 },
  ]);
  return world.transfers;
});
