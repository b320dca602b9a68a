import { timeIn } from '../dates';
import type { World } from './';
import type { Customer } from './accounts';
import { seedEvaluations } from './evaluations';
import { seedNotices } from './messages';
import { bookMoney, feePurse, payFees } from './money';
import { type Order, purchasesOf } from './orders';
import { chargeMore, type NewOrder, placeOrder, totalOf } from './placeOrder';
import { findOrAddUser } from './potentialUsers';
import { agentPrice, makerPrice, toCents } from './prices';
import { channelOf, type Product } from './products';
import { receiveAll } from './purchases';
import { receiveReturn, requestReturn, returnGoods } from './returns';
import { approve, portionsFor, shipOrder } from './sales';
import { seedStatements } from './statements';
import { freeOf, sharedWarehouse, warehousesOf } from './stock';

/** End users who buy often. */
const people = [
  ['高建国', '13900001112', '海口路33号2单元302'],
  ['宋丽娟', '13900001113', '同安路880号5号楼1101'],
  ['于洋', '13900001114', '辽阳东路16号1单元502'],
  ['曲晓东', '13900001115', '银川东路9号7号楼203'],
  ['姜敏', '13900001116', '深圳路101号3单元801'],
] as const;

const town = '370212001000';

const purseOf = ({ org, group }: Product) => `${org.id}-${group.id}`;

/** Returns the number of pieces of a product that a dealer has in one warehouse. */
function maxPiecesOf(world: World, dealer: Customer) {
  const maxPieces = new Map<number, number>();
  for (const line of world.stock)
    if (line.customerId === dealer.id)
      maxPieces.set(
        line.productId,
        Math.max(maxPieces.get(line.productId) ?? 0, freeOf(world, line)),
      );
  return ({ id }: Product) => maxPieces.get(id) ?? 0;
}

const deposit = (world: World, { id: customerId }: Customer, purse: string, amount: number) =>
  bookMoney(world, { customerId, purse, amount, businessTypeName: '资金认领', voucher: '' });

type OrderFields = Partial<Omit<Order, 'lines'>>;

/** An order for one product. */
const newOrder = (
  product: Product,
  quantity: number,
  price: number,
  fields: OrderFields,
): NewOrder => ({
  deliveryCode: '02',
  contact: '',
  phone: '13800000001',
  remark: '',
  address: '山东省青岛市崂山区中韩街道科苑纬一路1号A库',
  orgAndGroup: purseOf(product),
  ...fields,
  lines: [{ productId: product.id, quantity, price, retailPrice: product.retailPrice }],
});

/** A dealer orders from the maker, after paying in the money, or from its agent, if that has enough. */
function buy(
  world: World,
  dealer: Customer,
  product: Product,
  quantity: number,
  fields: OrderFields = {},
) {
  const buyer = { customerId: dealer.id, contact: dealer.legalPerson, ...fields };
  if (channelOf(dealer, product) === 'N') {
    const price = makerPrice(product);
    deposit(world, dealer, purseOf(product), price * quantity);
    return placeOrder(world, newOrder(product, quantity, price, buyer));
  }
  const agent = world.customers.find(({ kdvCode }) => kdvCode === dealer.parentKdvCode);
  if (!agent || maxPiecesOf(world, agent)(product) < quantity) return undefined;
  const price = agentPrice(product);
  return placeOrder(world, newOrder(product, quantity, price, { ...buyer, sellerId: agent.id }));
}

/** An end user's order for goods that the dealer has in stock. */
function customerOrder(
  world: World,
  dealer: Customer,
  range: Product[],
  index: number,
  fields: OrderFields = {},
) {
  const pieces = maxPiecesOf(world, dealer);
  const offered = range.filter(product => pieces(product) > 3);
  const product = offered[index % offered.length];
  const [contact, phone, address] = people[index % people.length] ?? people[0];
  const stores = world.stores.filter(({ customerId }) => customerId === dealer.id);
  const storeId = stores[index % stores.length]?.id;
  const seller = { storeId, town, address, contact, phone, ...fields };
  return (
    product && {
      ...newOrder(product, 1 + (index % 4), product.retailPrice, seller),
      sellerId: dealer.id,
    }
  );
}

function approveAndShip(world: World, sale?: Order) {
  if (!sale?.sellerId) return;
  approve(world, sale, portionsFor(world, sale));
  shipOrder(world, sale);
}

/** The few products that all dealers trade; some are of the premium series. */
const tradedProducts = ({ products }: World) =>
  products.filter(
    ({ unpriced, group }, index) =>
      (index % 16 === 2 || index % 44 === 5) && !unpriced && group.id !== 206,
  );

/**
 * Creates the dealers' trade until today, so that this year's figures can be compared with last year's. Every
 * week each dealer receives a delivery, orders the product of which it has least, and sells something. Only the
 * dealer that has never signed in has no data.
 */
function tradeUntilToday(world: World) {
  const range = tradedProducts(world);
  const isNew = ({ id }: Customer) =>
    world.accounts.some(
      ({ customerId, extraStep }) => customerId === id && extraStep === 'firstLogin',
    );
  const dealers = world.customers.filter(dealer => !isNew(dealer));
  const coming = new Map<Customer, Order>();
  for (let day = 401; day > 0; day -= 7)
    for (const [index, dealer] of dealers.entries()) {
      world.ahead = index - 24 * day;
      const round = (day - 2) / 7;
      const delivery = coming.get(dealer);
      const warehouses = warehousesOf(world, dealer.id);
      if (delivery) receiveAll(world, delivery, warehouses[round % warehouses.length]?.code ?? '');
      coming.delete(dealer);

      const pieces = maxPiecesOf(world, dealer);
      const [scarce] = [...range].sort((a, b) => pieces(a) - pieces(b));
      const purchase = scarce && buy(world, dealer, scarce, index === 1 ? 16 : 4);
      approveAndShip(world, purchase);
      if (purchase) coming.set(dealer, purchase);
      const sale = customerOrder(world, dealer, range, round);
      if (sale) approveAndShip(world, placeOrder(world, sale));
    }
  world.ahead = 0;
}

/** Places one order for each kind of offer. */
function orderUnderOffers(world: World, dealer: Customer) {
  const [first, ...otherProducts] = world.products
    .filter(({ group }) => group.id === 204)
    .slice(0, 3);
  if (!first) return;
  const lineFor = (product: Product, quantity: number, part?: NewOrder['lines'][0]['part']) => ({
    productId: product.id,
    quantity,
    part,
    price: toCents(makerPrice(product) * 0.9),
  });
  const order = (type: Order['type'], lines: NewOrder['lines']) => {
    deposit(world, dealer, purseOf(first), totalOf(lines));
    const buyer = { customerId: dealer.id, contact: dealer.legalPerson, type };
    placeOrder(
      world,
      { ...newOrder(first, 1, 0, buyer), lines },
      { agreedPrice: ({ price }) => price },
    );
  };
  world.ahead = -30;
  order('routine', [lineFor(first, 20)]);
  order('project', [lineFor(first, 12)]);
  world.ahead = 0;
  order('sample', [lineFor(first, 1)]);
  order('combined', [
    lineFor(first, 2, { name: '挂机', each: 1 }),
    ...otherProducts.map(product => lineFor(product, 2, { name: '柜机', each: 2 })),
  ]);
}

/** Returns two products from the shared warehouse to the maker, one piece each. */
function returnShared(world: World, dealer: Customer) {
  const shelves = world.stock.filter(
    line =>
      line.customerId === dealer.id &&
      line.wmrWarehouse === sharedWarehouse &&
      freeOf(world, line) > 1,
  );
  world.ahead = -40;
  for (const { productId, wmrWarehouse } of shelves.slice(0, 2)) {
    const boughtOrder = purchasesOf(world, dealer.id).find(
      ({ sellerId, lines: [line] }) => !sellerId && line?.productId === productId && line.received,
    );
    const lineId = boughtOrder?.lines[0]?.id ?? 0;
    if (boughtOrder)
      returnGoods(world, boughtOrder, [{ lineId, wmrWarehouse, quantity: 1 }], '外包装破损');
  }
  world.ahead = 0;
  world.returns.sort((a, b) => b.documentDate.localeCompare(a.documentDate));
}

/** One return is on its way to the agent, one was requested by the agent, and one comes from an end user. */
function seedReturns(world: World, distributor: Customer, demo: Customer) {
  const shelf = world.stock.find(line => line.customerId === distributor.id && line.totalBig);
  const boughtOrder = purchasesOf(world, distributor.id).find(({ lines }) =>
    lines.some(({ productId, received }) => productId === shelf?.productId && received > 1),
  );
  const soldOrder = world.orders.find(
    ({ sellerId, customerId, done }) => sellerId === demo.id && !customerId && done.shipped,
  );
  const onePiece = (order?: Order, wmrWarehouse = '') => [
    { lineId: order?.lines[0]?.id ?? 0, wmrWarehouse, quantity: 1 },
  ];
  if (!shelf || !boughtOrder || !soldOrder) return;
  returnGoods(world, boughtOrder, onePiece(boughtOrder, shelf.wmrWarehouse), '外观磕碰');
  requestReturn(world, boughtOrder, onePiece(boughtOrder), '型号发错');
  const [warehouse] = warehousesOf(world, demo.id);
  receiveReturn(
    world,
    returnGoods(world, soldOrder, onePiece(soldOrder), '不喜欢颜色'),
    onePiece(soldOrder, warehouse?.code),
  );
}

/** Creates one open task of each kind. */
function seedOpenTasks(world: World) {
  const range = tradedProducts(world);
  const [first, second] = range;
  const [demo, agent, distributor, , specialist] = world.customers;
  if (!first || !second || !demo || !agent || !distributor || !specialist) return;

  // Each of these dealers waits for a delivery from the maker.
  world.ahead = -30;
  for (const dealer of [demo, agent, specialist]) buy(world, dealer, first, 3);
  world.ahead = 0;
  orderUnderOffers(world, demo);

  // The agent has to approve one order of its distributor and to ship another. A third one has left, and
  // something is returned.
  buy(world, distributor, first, 2);
  const approved = buy(world, distributor, first, 1, { deliveryCode: '01' });
  if (approved) approve(world, approved, portionsFor(world, approved));
  approveAndShip(world, buy(world, distributor, second, 2));
  seedReturns(world, distributor, demo);

  // Sales from outside the dealers' stores, and one that is ready to be shipped.
  for (const dealer of [demo, agent, specialist]) {
    for (const [index, dataSource] of (['user', 'job', 'O2O'] as const).entries()) {
      const sale = customerOrder(world, dealer, range, index, { dataSource });
      if (sale) placeOrder(world, sale);
    }
    const sale = customerOrder(world, dealer, range, 3);
    const readyOrder = sale && placeOrder(world, sale);
    if (readyOrder) approve(world, readyOrder, portionsFor(world, readyOrder));
  }

  // Two customers of the first dealer: one hasn't decided yet, the other gets two products delivered.
  const shop = { custInfoId: demo.id, shopInfoId: 700101, townCode: town };
  const task = { sourceId: 5007686, compassHouseTaskId: 8201 };
  findOrAddUser(world, { ...shop, ...task, userName: '韩雪梅', phone: '13900001117' });
  const home = { phone: '13900001111', address: '云岭路18号3号楼1单元601' };
  const regular = { userName: '林晓', ...home, labelList: [5007818] };
  findOrAddUser(world, { ...shop, ...regular, sourceId: 5007685 });
  const user = { contact: '林晓', ...home, storeId: 700101, town };
  const toUser = (groupId: number) => {
    const product = world.products.filter(
      product => product.group.id === groupId && !product.freeShipping,
    )[3];
    return product && buy(world, demo, product, 1, { ...user, deliveryCode: '04' });
  };
  // An earlier delivery has cost more than was paid for it, and an order of partner products isn't paid yet.
  world.ahead = -24 * 20;
  const earlierDelivery = toUser(204);
  const fee = world.fees.find(({ code }) => code === earlierDelivery?.feeCode);
  if (fee) payFees(world, [fee], '余额支付', 15691143853);
  world.ahead = 0;
  if (fee) chargeMore(world, fee, '无电梯上楼搬运');
  for (const groupId of [203, 201]) toUser(groupId);
  const partners = world.products.find(({ group, unpriced }) => group.id === 206 && !unpriced);
  if (partners) buy(world, demo, partners, 1, { paidOnline: false });
  returnShared(world, demo);
}

/** The first dealer's cart and favourites. */
function fillCart(world: World) {
  const paidDeliveryProducts = (groupId: number) =>
    world.products.filter(({ group, freeShipping }) => group.id === groupId && !freeShipping);
  const products = [
    paidDeliveryProducts(201)[0],
    paidDeliveryProducts(201)[1],
    paidDeliveryProducts(203)[0],
    paidDeliveryProducts(205)[0],
    paidDeliveryProducts(204)[1],
  ];
  const customerId = world.customers[0]?.id ?? 0;
  for (const product of products)
    if (product)
      world.cart.push({
        id: world.nextId(),
        customerId,
        productId: product.id,
        quantity: 1 + (product.id % 3),
      });
  for (const { id } of world.products.slice(0, 44))
    if (id % 11 === 7) world.favourites.add(`${customerId}-${id}`);
}

/** Creates everything that has happened before today. This must be fast, because each test has its own world. */
export function seedHistory(world: World) {
  const stocks = world.products.map(({ stock }) => stock);
  world.ahead = -24 * 402;
  for (const dealer of world.customers) {
    for (const { id, orgId } of world.materialGroups)
      deposit(world, dealer, `${orgId}-${id}`, 300_000);
    deposit(world, dealer, feePurse, 5_000);
  }
  tradeUntilToday(world);
  seedOpenTasks(world);
  fillCart(world);
  seedEvaluations(world, world.customers[0]?.id ?? 0);
  // The maker's stock is filled up again, and old notices are read.
  for (const [index, product] of world.products.entries()) product.stock = stocks[index] ?? 0;
  for (const notice of world.messages.notices) notice.done = notice.date < timeIn(world, -72);
  seedNotices(world);
  world.statements = seedStatements();
}
