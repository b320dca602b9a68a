import { time } from '../dates';
import type { World } from './';
import type { Customer } from './accounts';
import { seedEvaluations } from './evaluations';
import { seedPost } from './messages';
import { book, feePurse, payFees } from './money';
import { type Order, purchasesOf } from './orders';
import { chargeMore, type Placed, place, totalOf } from './placing';
import { meet } from './potentialUsers';
import { channelOf, type Product } from './products';
import { receiveAll } from './purchases';
import { claim, giveBack, takeIn } from './returns';
import { approve, issue, portionsFor } from './sales';
import { seedStatements } from './statements';
import { freeOf, sharedWarehouse, warehousesOf } from './stock';
import { agentPrice, makerPrice, toCents } from './trade';

/** End users who buy often. */
const people = [
  ['高建国', '13900001112', '海口路33号2单元302'],
  ['宋丽娟', '13900001113', '同安路880号5号楼1101'],
  ['于洋', '13900001114', '辽阳东路16号1单元502'],
  ['曲晓东', '13900001115', '银川东路9号7号楼203'],
  ['姜敏', '13900001116', '深圳路101号3单元801'],
] as const;

const town = '370212001000';

const familyOf = ({ org, group }: Product) => `${org.id}-${group.id}`;

/** How many pieces of a product a dealer can take from one shelf. */
function shelvesOf(world: World, dealer: Customer) {
  const most = new Map<number, number>();
  for (const line of world.stock)
    if (line.customerId === dealer.id)
      most.set(line.productId, Math.max(most.get(line.productId) ?? 0, freeOf(world, line)));
  return ({ id }: Product) => most.get(id) ?? 0;
}

const deposit = (world: World, { id: customerId }: Customer, purse: string, amount: number) =>
  book(world, { customerId, purse, amount, businessTypeName: '资金认领', voucher: '' });

type Told = Partial<Omit<Order, 'lines'>>;

/** An order of some pieces of one product. */
const wanted = (product: Product, quantity: number, price: number, told: Told): Placed => ({
  deliveryCode: '02',
  contact: '',
  phone: '13800000001',
  remark: '',
  address: '山东省青岛市崂山区中韩街道科苑纬一路1号A库',
  orgAndGroup: familyOf(product),
  ...told,
  lines: [{ productId: product.id, quantity, price, retailPrice: product.retailPrice }],
});

/** A dealer pays in money and orders from the maker, or orders from its agent, if that has enough. */
function buy(world: World, dealer: Customer, product: Product, quantity: number, told: Told = {}) {
  const buyer = { customerId: dealer.id, contact: dealer.legalPerson, ...told };
  if (channelOf(dealer, product) === 'N') {
    const price = makerPrice(product);
    deposit(world, dealer, familyOf(product), price * quantity);
    return place(world, wanted(product, quantity, price, buyer));
  }
  const agent = world.customers.find(({ kdvCode }) => kdvCode === dealer.parentKdvCode);
  if (!agent || shelvesOf(world, agent)(product) < quantity) return undefined;
  const price = agentPrice(product);
  return place(world, wanted(product, quantity, price, { ...buyer, sellerId: agent.id }));
}

/** The goods that an end user buys, from the dealer's stock. */
function asked(world: World, dealer: Customer, range: Product[], nth: number, told: Told = {}) {
  const pieces = shelvesOf(world, dealer);
  const offered = range.filter(product => pieces(product) > 3);
  const product = offered[nth % offered.length];
  const [contact, phone, address] = people[nth % people.length] ?? people[0];
  const stores = world.stores.filter(({ customerId }) => customerId === dealer.id);
  const storeId = stores[nth % stores.length]?.id;
  const seller = { storeId, town, address, contact, phone, ...told };
  return (
    product && {
      ...wanted(product, 1 + (nth % 4), product.retailPrice, seller),
      sellerId: dealer.id,
    }
  );
}

function serve(world: World, sale?: Order) {
  if (!sale?.sellerId) return;
  approve(world, sale, portionsFor(world, sale));
  issue(world, sale);
}

/** The few models that all dealers trade; some are of the premium series. */
const rangeOf = ({ products }: World) =>
  products.filter(
    ({ unpriced, group }, at) => (at % 16 === 2 || at % 44 === 5) && !unpriced && group.id !== 206,
  );

/**
 * The dealers' trade until today, so that this year's figures can be compared with last year's. Every week
 * each dealer receives its deliveries, orders what is scarcest, and sells something. Only the one who has
 * never signed in has nothing yet.
 */
function tradeUntilToday(world: World) {
  const range = rangeOf(world);
  const isNew = ({ id }: Customer) =>
    world.accounts.some(({ customerId, asks }) => customerId === id && asks === 'firstLogin');
  const dealers = world.customers.filter(dealer => !isNew(dealer));
  const coming = new Map<Customer, Order>();
  for (let day = 401; day > 0; day -= 7)
    for (const [nth, dealer] of dealers.entries()) {
      world.ahead = nth - 24 * day;
      const round = (day - 2) / 7;
      const came = coming.get(dealer);
      const warehouses = warehousesOf(world, dealer.id);
      if (came) receiveAll(world, came, warehouses[round % warehouses.length]?.code ?? '');
      coming.delete(dealer);

      const pieces = shelvesOf(world, dealer);
      const [scarce] = [...range].sort((a, b) => pieces(a) - pieces(b));
      const bought = scarce && buy(world, dealer, scarce, nth === 1 ? 16 : 4);
      serve(world, bought);
      if (bought) coming.set(dealer, bought);
      const sale = asked(world, dealer, range, round);
      if (sale) serve(world, place(world, sale));
    }
  world.ahead = 0;
}

/** Under the maker's offers goods have special prices. */
function takeUpOffers(world: World, dealer: Customer) {
  const [first, ...others] = world.products.filter(({ group }) => group.id === 204).slice(0, 3);
  if (!first) return;
  const some = (product: Product, quantity: number, part?: Placed['lines'][0]['part']) => ({
    productId: product.id,
    quantity,
    part,
    price: toCents(makerPrice(product) * 0.9),
  });
  const order = (type: Order['type'], lines: Placed['lines']) => {
    deposit(world, dealer, familyOf(first), totalOf(lines));
    const buyer = { customerId: dealer.id, contact: dealer.legalPerson, type };
    place(world, { ...wanted(first, 1, 0, buyer), lines }, { agreed: ({ price }) => price });
  };
  world.ahead = -30;
  order('routine', [some(first, 20)]);
  order('project', [some(first, 12)]);
  world.ahead = 0;
  order('sample', [some(first, 1)]);
  order('combined', [
    some(first, 2, { name: '挂机', each: 1 }),
    ...others.map(product => some(product, 2, { name: '柜机', each: 2 })),
  ]);
}

/** Returns goods from the shared warehouse: each time one piece of the latest purchase. */
function returnShared(world: World, dealer: Customer) {
  const shelves = world.stock.filter(
    line =>
      line.customerId === dealer.id &&
      line.wmrWarehouse === sharedWarehouse &&
      freeOf(world, line) > 1,
  );
  world.ahead = -40;
  for (const { productId, wmrWarehouse } of shelves.slice(0, 2)) {
    const bought = purchasesOf(world, dealer.id).find(
      ({ sellerId, lines: [line] }) => !sellerId && line?.productId === productId && line.received,
    );
    const lineId = bought?.lines[0]?.id ?? 0;
    if (bought) giveBack(world, bought, [{ lineId, wmrWarehouse, quantity: 1 }], '外包装破损');
  }
  world.ahead = 0;
  world.returns.sort((one, other) => other.documentDate.localeCompare(one.documentDate));
}

/** One return is on its way to the agent, another was requested by it; an end user has made a third. */
function comeBack(world: World, distributor: Customer, demo: Customer) {
  const shelf = world.stock.find(line => line.customerId === distributor.id && line.totalBig);
  const bought = purchasesOf(world, distributor.id).find(({ lines }) =>
    lines.some(({ productId, received }) => productId === shelf?.productId && received > 1),
  );
  const sold = world.orders.find(
    ({ sellerId, customerId, done }) => sellerId === demo.id && !customerId && done.shipped,
  );
  const one = (order?: Order, wmrWarehouse = '') => [
    { lineId: order?.lines[0]?.id ?? 0, wmrWarehouse, quantity: 1 },
  ];
  if (!shelf || !bought || !sold) return;
  giveBack(world, bought, one(bought, shelf.wmrWarehouse), '外观磕碰');
  claim(world, bought, one(bought), '型号发错');
  const [warehouse] = warehousesOf(world, demo.id);
  takeIn(world, giveBack(world, sold, one(sold), '不喜欢颜色'), one(sold, warehouse?.code));
}

/** One open task of each kind; all others come from what dealers do. */
function leaveOpen(world: World) {
  const range = rangeOf(world);
  const [first, second] = range;
  const [demo, agent, distributor, , specialist] = world.customers;
  if (!first || !second || !demo || !agent || !distributor || !specialist) return;

  // A delivery from the maker is on its way.
  world.ahead = -30;
  for (const dealer of [demo, agent, specialist]) buy(world, dealer, first, 3);
  world.ahead = 0;
  takeUpOffers(world, demo);

  // Two of the distributor's orders wait for the agent: one to be approved, one to be sent. One has left,
  // and something is returned.
  buy(world, distributor, first, 2);
  const approved = buy(world, distributor, first, 1, { deliveryCode: '01' });
  if (approved) approve(world, approved, portionsFor(world, approved));
  serve(world, buy(world, distributor, second, 2));
  comeBack(world, distributor, demo);

  // Sales from outside the dealers' stores, and one that only has to leave the warehouse.
  for (const dealer of [demo, agent, specialist]) {
    for (const [nth, dataSource] of (['user', 'job', 'O2O'] as const).entries()) {
      const sale = asked(world, dealer, range, nth, { dataSource });
      if (sale) place(world, sale);
    }
    const sale = asked(world, dealer, range, 3);
    const ready = sale && place(world, sale);
    if (ready) approve(world, ready, portionsFor(world, ready));
  }

  // Two customers of the first dealer: one hasn't decided yet, one gets two products delivered.
  const shop = { custInfoId: demo.id, shopInfoId: 700101, townCode: town };
  const task = { sourceId: 5007686, compassHouseTaskId: 8201 };
  meet(world, { ...shop, ...task, userName: '韩雪梅', phone: '13900001117' });
  const home = { phone: '13900001111', address: '云岭路18号3号楼1单元601' };
  const regular = { userName: '林晓', ...home, labelList: [5007818] };
  meet(world, { ...shop, ...regular, sourceId: 5007685 });
  const user = { contact: '林晓', ...home, storeId: 700101, town };
  const toUser = (groupId: number) => {
    const heavy = world.products.filter(one => one.group.id === groupId && !one.freeShipping)[3];
    return heavy && buy(world, demo, heavy, 1, { ...user, deliveryCode: '04' });
  };
  // An earlier delivery cost more than was paid for it; partners wait for their money, too.
  world.ahead = -24 * 20;
  const brought = toUser(204);
  const fee = world.fees.find(({ code }) => code === brought?.feeCode);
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
  const heavy = (groupId: number) =>
    world.products.filter(({ group, freeShipping }) => group.id === groupId && !freeShipping);
  const wanted = [heavy(201)[0], heavy(201)[1], heavy(203)[0], heavy(205)[0], heavy(204)[1]];
  const customerId = world.customers[0]?.id ?? 0;
  for (const product of wanted)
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

/** Everything that happened before today. Every test has a world of its own, so this must be quick. */
export function seedHistory(world: World) {
  const stocks = world.products.map(({ stock }) => stock);
  world.ahead = -24 * 402;
  for (const dealer of world.customers) {
    for (const { id, orgId } of world.materialGroups)
      deposit(world, dealer, `${orgId}-${id}`, 300_000);
    deposit(world, dealer, feePurse, 5_000);
  }
  tradeUntilToday(world);
  leaveOpen(world);
  fillCart(world);
  seedEvaluations(world, world.customers[0]?.id ?? 0);
  // The maker's stock is filled up again, and dealers who trade have read their messages.
  for (const [at, product] of world.products.entries()) product.stock = stocks[at] ?? 0;
  for (const notice of world.messages.notices) notice.done = notice.date < time(world, -72);
  seedPost(world);
  world.statements = seedStatements();
}
