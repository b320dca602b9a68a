/*
 * Tests how orders, stock, money, rebates and returns work together in the world, by calling its
 * functions directly. The tests create their own worlds, so that no test depends on what another
 * has changed. Time passes by adding hours to world.ahead, which lets shipments, refunds and
 * reservations fall due without waiting. Many tests try a forbidden step just before or after the
 * allowed one, and compare balances or pieces with values read earlier.
 */
import { createStandin } from '../';
import type { World } from './';
import { resultsOf } from './communities';
import { evaluate } from './evaluations';
import { messagesOf } from './messages';
import { balanceOf, costOf, feePurse, flowOf, payFees, payOrder } from './money';
import type { Order } from './orders';
import { claimProducts, decideClaimedOrder } from './participations';
import { cancelOrder, type NewOrder, placeOrder } from './placeOrder';
import { userOf } from './potentialUsers';
import { agentPrice, makerPrice } from './prices';
import { productOf } from './products';
import { makerOrder, purchaseOf, receive, receiveAll, toReceive } from './purchases';
import { amountOf, unusedAmount } from './rebates';
import { sellToDealer } from './retail';
import { cancelReturn, receiveReturn, returnGoods, returnOf, returnsToReceive } from './returns';
import {
  approve,
  ordersToApprove,
  ordersToShip,
  portionsFor,
  reject,
  saleOf,
  sell,
  shipOrder,
} from './sales';
import { answerSettlements } from './settlements';
import { overdueStatements, signStatement } from './statements';
import { availablePieces, moveStock } from './stock';

/**
 * Ids of customers. The warehouse codes in the tests match the store codes in the seeds: 7001xx
 * belongs to 501, 7002xx to 502 and 7003xx to 503.
 */
const [demo, agent, distributor] = [501, 502, 503];
/**
 * Several tests expect absolute numbers of this product, such as 3 pieces after receiving 3. They
 * need a seeded world in which these dealers have no available pieces of it.
 */
const productId = 30002;

const createWorld = () => createStandin().world;
/**
 * Counts what is still available, so the number falls as soon as pieces are reserved for a sale,
 * before they are shipped.
 */
const piecesOf = (world: World, dealer: number) => availablePieces(world, dealer, productId).own;

/** An order for one product, by a dealer or an end user, from the maker or a dealer. */
function newOrder(
  world: World,
  quantity: number,
  parties: Partial<Order>,
  id = productId,
): NewOrder {
  const product = productOf(world, id);
  const { customerId, sellerId } = parties;
  // The parties decide the price. A dealer who buys from another dealer pays the agent price, and
  // one who buys from the maker pays the maker's price. Without a customerId the buyer is an end
  // user, and the line below takes the retail price instead.
  const price = sellerId ? agentPrice(product) : makerPrice(product);
  // The parties come after the defaults, so they can replace the delivery code or the contact, but
  // before the lines, which follow from the other parameters.
  return {
    orgAndGroup: `${product.org.id}-${product.group.id}`,
    deliveryCode: '02',
    contact: '周海',
    phone: '13800000001',
    address: '',
    remark: '',
    ...parties,
    lines: [{ productId: id, quantity, price: customerId ? price : product.retailPrice }],
  };
}

const order = (world: World, quantity: number, parties: Partial<Order>) =>
  placeOrder(world, newOrder(world, quantity, parties));

/**
 * Goes through moveStock rather than changing world.stock, so that the pieces have a recorded
 * movement like all others. A negative quantity takes pieces out.
 */
const addStock = (world: World, dealer: number, wmrWarehouse: string, quantity: number) =>
  moveStock(world, dealer, [{ productId, wmrWarehouse, quantity }], {
    transactionType: '采购入库',
    stvNum: '',
  });

test('createWorld: takes less than 150 ms of processor time, because most tests create a new world', () => {
  // The first world warms up the code, so that the measurement doesn't include one-time work such
  // as compiling functions.
  createWorld();
  const before = process.cpuUsage();
  createWorld();
  // cpuUsage counts in microseconds, and with an earlier value it returns the difference: 120,000
  // becomes 120 ms. Processor time depends less on other running programs than elapsed time does.
  expect(process.cpuUsage(before).user / 1000).toBeLessThan(150);
});

test('createWorld: all stock comes from recorded movements, and no account is negative', () => {
  const world = createWorld();
  for (const line of world.stock) {
    const { customerId, wmrWarehouse, invStatusId } = line;
    // A stock line is identified by dealer, product, warehouse and grade together. Leaving one out
    // would add up movements of other lines. Quantities are signed: movements of 5 and -2 have to
    // give a total of 3, and a line without movements has to be 0.
    const moved = world.movements.filter(
      movement =>
        movement.customerId === customerId &&
        movement.productId === line.productId &&
        movement.wmrWarehouse === wmrWarehouse &&
        movement.invStatusId === invStatusId,
    );
    expect(line.totalBig).toBe(moved.reduce((sum, { btransQty }) => sum + btransQty, 0));
    expect(line.totalBig).toBeGreaterThanOrEqual(0);
  }
  for (const { id } of world.customers)
    expect(balanceOf(world, id, '1101-201').free).toBeGreaterThanOrEqual(0);
});

test('stock and money: stay correct when goods are bought, received, sold and returned', () => {
  const world = createWorld();
  const { org, group } = productOf(world, productId);
  // A function, because the balance has to be read anew after each step.
  const money = () => balanceOf(world, demo, `${org.id}-${group.id}`);
  const before = money();
  const bought = order(world, 3, { customerId: demo });
  // Ordering lowers what is free to spend at once, while the account itself stays the same for
  // now.
  expect(money()).toMatchObject({ account: before.account, free: before.free - bought.total });
  expect(() => receiveAll(world, bought, '700101')).toThrow('尚未发货');

  // After 25 hours the maker is shipping the order. From here on it can be received, but no longer
  // cancelled.
  world.ahead += 25;
  expect(makerOrder(world, bought)).toMatchObject({ orderStatus: '发货中', canCancel: 'N' });
  expect(toReceive(world, demo)).toContain(bought);
  expect(() => cancelOrder(world, bought)).toThrow('不能取消');
  receiveAll(world, bought, '700101');
  expect(() => receiveAll(world, bought, '700101')).toThrow();
  // One of the three pieces. These portions first serve to show that a received line can't be
  // received again, and later to return that piece to the maker.
  const portions = [{ lineId: bought.lines[0]?.id ?? 0, quantity: 1, wmrWarehouse: '700101' }];
  expect(() => receive(world, bought, portions)).toThrow('请勿重复入库');
  expect(piecesOf(world, demo)).toBe(3);

  const sale = (quantity: number) => ({
    ...newOrder(world, quantity, {}),
    sellerId: demo,
    contact: '林晓',
  });
  // Remembered to show that a refused sale leaves no order behind: 4 pieces are asked for, but
  // only 3 are there.
  const orders = world.orders.length;
  expect(() => sell(world, sale(4), [{ wmrWarehouse: '700101' }])).toThrow('库存不足');
  expect(world.orders).toHaveLength(orders);
  const sold = sell(world, sale(2), [{ wmrWarehouse: '700101' }]);
  // 3 - 2 = 1, although the sale hasn't been shipped yet.
  expect(piecesOf(world, demo)).toBe(1);
  shipOrder(world, sold);
  expect(() => shipOrder(world, sold)).toThrow('已出库');

  const portion = { lineId: sold.lines[0]?.id ?? 0, quantity: 1, wmrWarehouse: '700101' };
  // One of the two sold pieces comes back. That leaves one that could be returned, so the next
  // request for 2 is refused. The piece counts as stock again once it is received: 1 + 1 = 2.
  const goodsReturn = returnGoods(world, sold, [portion]);
  expect(() => returnGoods(world, sold, [{ ...portion, quantity: 2 }])).toThrow('超过可退数量');
  receiveReturn(world, goodsReturn, [portion]);
  expect(() => receiveReturn(world, goodsReturn, [portion])).toThrow('请勿重复入库');
  expect(piecesOf(world, demo)).toBe(2);
  // By now the maker has booked the purchase. The sale to the end user and its return haven't
  // touched the dealer's account with the maker.
  expect(money().account).toBeCloseTo(before.account - bought.total);

  returnGoods(world, bought, portions);
  expect(piecesOf(world, demo)).toBe(1);
  // One of three pieces went back to the maker. After these 73 hours a third of the total is
  // refunded, so two thirds remain charged.
  world.ahead += 73;
  expect(money().account).toBeCloseTo(before.account - (bought.total * 2) / 3);
});

test('payOrder: accepts payments in time; cancelled pieces are refunded', () => {
  const world = createWorld();
  // This order is left unpaid on purpose, for the end of the test.
  const late = order(world, 2, { customerId: demo, paidOnline: false });
  const bought = order(world, 3, { customerId: demo, paidOnline: false });
  const free = () => balanceOf(world, demo, bought.orgAndGroup).free;
  const before = free();
  const [line] = bought.lines;
  const price = line?.price ?? 0;
  // The map gives the number of pieces to cancel for a line's id. This piece is cancelled before
  // the payment, so 2 of 3 pieces are charged. The next one is refunded, which leaves the price of
  // 1. Without a map, everything that is left is cancelled.
  cancelOrder(world, bought, new Map([[line?.id ?? 0, 1]]));
  payOrder(world, bought, '余额支付');
  expect(free()).toBeCloseTo(before - price * 2);
  cancelOrder(world, bought, new Map([[line?.id ?? 0, 1]]));
  expect(free()).toBeCloseTo(before - price);
  cancelOrder(world, bought);
  expect(free()).toBeCloseTo(before);

  // The deadline for the unpaid order has passed after 25 hours: it shows as cancelled without any
  // call to cancelOrder, and a payment is refused.
  world.ahead += 25;
  expect(makerOrder(world, late)).toMatchObject({ orderStatus: '已取消', canCancel: 'N' });
  expect(() => payOrder(world, late)).toThrow('逾期');
});

test('answerSettlements: only accepted rebates can be used', () => {
  const world = createWorld();
  const settlements = world.settlements.filter(({ customerId }) => customerId === demo);
  const [agreed] = settlements;
  // Has to belong to another product group, because unused rebates are counted per organisation
  // and group. In the same group, the accepted amount would also raise the sum that is expected to
  // stay unchanged.
  const contested = settlements.find(({ groupId }) => groupId !== agreed?.groupId);
  // Some months have only one settlement.
  for (const settlement of [agreed, contested]) if (settlement) settlement.state = 'pending';
  const rebate = (settlement = agreed) => unusedAmount(world, demo, `1101-${settlement?.groupId}`);
  // Read after both settlements were set to pending, so neither amount is included yet.
  const before = [rebate(), rebate(contested)];
  const answer = (agrees: boolean, { number = '' } = {}) => ({
    number,
    agreed: agrees,
    reason: '少算',
  });
  answerSettlements(world, demo, [answer(true, agreed), answer(false, contested)]);
  expect(rebate()).toBeCloseTo((before[0] ?? 0) + amountOf(agreed ?? { rewards: [] }));
  expect(rebate(contested)).toBe(before[1]);
});

test('placeOrder: uses the rebates once; cancelling restores them', () => {
  const world = createWorld();
  // Accepted but not yet used, so its amount is available for the orders below.
  const agreed = world.settlements.find(
    ({ customerId, state, cashed }) => customerId === demo && state === 'confirmed' && !cashed,
  );
  // Rebates count for one product group, so the product must come from the group of the
  // settlement.
  const product = world.products.find(
    ({ group, unpriced }) => group.id === agreed?.groupId && !unpriced,
  );
  const sampleOrder = { ...newOrder(world, 1, { customerId: demo }, product?.id), setsOff: true };
  const purse = sampleOrder.orgAndGroup;
  const [rebates, { free }] = [unusedAmount(world, demo, purse), balanceOf(world, demo, purse)];
  expect(rebates).toBeGreaterThan(0);
  // Two equal orders, to show that the second doesn't get the same rebates again. With 1000 free,
  // rebates of 100 and costs of 300 each, 1000 + 100 - 600 = 500 must remain; counting the rebates
  // twice would give 600.
  const [first, second] = [placeOrder(world, sampleOrder), placeOrder(world, sampleOrder)];
  const spent = costOf(first) + costOf(second);
  expect(unusedAmount(world, demo, purse)).toBe(0);
  expect(balanceOf(world, demo, purse).free).toBeCloseTo(free + rebates - spent);
  for (const order of [first, second]) cancelOrder(world, order);
  expect(unusedAmount(world, demo, purse)).toBe(rebates);
  expect(balanceOf(world, demo, purse).free).toBeCloseTo(free);
});

test('decideClaimedOrder: rejected pieces can be ordered again under the claim', () => {
  const world = createWorld();
  const [offer] = world.activities[0]?.lines ?? [];
  const [claim] = claimProducts(world, distributor, [{ id: offer?.id ?? 0, quantity: 2 }]);
  const activity = { userActivityCode: claim?.code };
  const parties = { customerId: distributor, sellerId: agent, activity };
  const agentOrder = placeOrder(world, newOrder(world, 2, parties, offer?.productId));
  // Sets the claim to a known state, with both claimed pieces ordered. Rejecting the order for 2
  // pieces has to bring the number back to 0.
  Object.assign(claim ?? {}, { ordered: 2 });
  decideClaimedOrder(world, agentOrder, () => reject(world, agentOrder));
  expect(claim?.ordered).toBe(0);
});

test("receiveAll: samples for a distributor don't stay in the agent's stock", () => {
  const world = createWorld();
  const store = world.stores.find(({ customerId }) => customerId === distributor);
  const before = piecesOf(world, agent);
  // The agent is the buyer, but the store belongs to the distributor. So the agent's stock must be
  // the same after the receipt, even though it is booked with the agent's warehouse.
  const wish = newOrder(world, 1, { customerId: agent, type: 'sample', storeId: store?.id });
  const bought = placeOrder(world, wish);
  world.ahead += 30;
  receiveAll(world, bought, '700201');
  expect(piecesOf(world, agent)).toBe(before);
});

test('createWorld: used rebates belong to a later purchase, and are booked as money', () => {
  const world = createWorld();
  const cashed = world.settlements.filter(
    settlement => settlement.customerId === demo && settlement.cashed,
  );
  // Without this check, the loop below would pass if there were no used rebates at all.
  expect(cashed.length).toBeGreaterThan(0);
  for (const settlement of cashed) {
    const order = world.orders.find(({ id }) => id === settlement.cashedBy);
    // The times are compared as text. If the order isn't found, its time becomes '', nothing is
    // smaller than that, and the test fails.
    expect((settlement.confirmed ?? '') < (order?.created ?? '')).toBe(true);
    const flow = flowOf(world, demo, order?.orgAndGroup ?? '');
    expect(flow).toContainEqual(
      expect.objectContaining({ voucher: settlement.number, amount: amountOf(settlement) }),
    );
  }
});

test('orders between dealers: buyer and seller see the same order', () => {
  const world = createWorld();
  addStock(world, agent, '700201', 5);
  const deal = order(world, 4, { customerId: distributor, sellerId: agent });
  expect(ordersToApprove(world, agent)).toContain(deal);
  const lineId = deal.lines[0]?.id ?? 0;
  // The agent approves 3 of the 4 ordered pieces. They leave its available stock at once, 5 - 3 =
  // 2, and the fourth piece counts as cancelled for both sides.
  approve(world, deal, [{ lineId, quantity: 3, wmrWarehouse: '700201' }]);
  expect([piecesOf(world, agent), piecesOf(world, distributor)]).toEqual([2, 0]);
  expect(ordersToShip(world, agent)).toContain(deal);

  shipOrder(world, deal);
  const { documentNum, statusValue, purchaseOrderItem } = purchaseOf(world, deal);
  expect(statusValue).toBe('待收货');
  expect(purchaseOrderItem).toMatchObject([{ orderedQty: 4, cancelQty: 1, waitStockBQty: 3 }]);
  // The seller's view has other field names but the same numbers, and its purchaseNum is the
  // buyer's documentNum.
  expect(saleOf(world, deal, agent)).toMatchObject({
    purchaseNum: documentNum,
    documentType: 'normal',
    salesOrderItem: [{ borderedQty: 4, backnowledgedQty: 3, shippedBqty: 3, cancelQty: 1 }],
  });

  receiveAll(world, deal, '700301');
  const portion = { lineId, quantity: 1, wmrWarehouse: '700301' };
  const goodsReturn = returnGoods(world, deal, [portion]);
  expect(returnsToReceive(world, agent)).toContain(goodsReturn);
  // The agent takes the returned piece back with another grade, '30', so it doesn't raise the
  // number of available pieces: the agent stays at 2, and the distributor has 3 - 1 = 2.
  receiveReturn(world, goodsReturn, [{ ...portion, wmrWarehouse: '700201', invStatusId: '30' }]);
  expect([piecesOf(world, agent), piecesOf(world, distributor)]).toEqual([2, 2]);
});

// A row holds the name of the case, a part of the expected message and the attempt. Checking the
// message matters, because some attempts do preparatory steps that could fail for another reason.
test.each<[string, string, (world: World) => unknown]>([
  ['more pieces than are in stock', '库存不足', world => addStock(world, demo, '700101', -1)],
  ["another dealer's warehouse", '请选择仓库', world => addStock(world, demo, '700201', 1)],
  [
    'an order that costs more than the balance',
    '余额不足',
    world => order(world, 500, { customerId: demo }),
  ],
  [
    'a wrong price',
    '价格已变化',
    world => {
      const offer = newOrder(world, 1, { customerId: demo });
      return placeOrder(world, {
        ...offer,
        lines: offer.lines.map(line => ({ ...line, price: 1 })),
      });
    },
  ],
  [
    'goods that are reserved for another order',
    '库存不足',
    world => {
      addStock(world, demo, '700101', 2);
      const [first, second] = [1, 2].map(() => order(world, 2, { sellerId: demo })) as [
        Order,
        Order,
      ];
      // Chosen while both pieces are still free. The second order reuses the portion with its own
      // line id, and so asks for the 2 pieces that the first approval has just reserved.
      const portions = portionsFor(world, first);
      approve(world, first, portions);
      approve(world, second, [{ ...portions[0], lineId: second.lines[0]?.id } as never]);
    },
  ],
])('stock and orders: refuse %s', (_, reason, attempt) => {
  expect(() => attempt(createWorld())).toThrow(reason);
});

test('sellToDealer: a changed order replaces the former one, unless it is refused', () => {
  const world = createWorld();
  addStock(world, agent, '700201', 2);
  const former = order(world, 1, { customerId: distributor, sellerId: agent });
  // The id makes this a change of the former order instead of a new sale.
  const change = (borderedQty: number) =>
    sellToDealer(world, agent, {
      id: former.id,
      customerCode: world.customers.find(({ id }) => id === distributor)?.customerCode,
      deliveryMode: '02',
      salesOrderItem: [
        {
          productCode: productId,
          borderedQty,
          bprice: '9',
          warehouseId: '700201',
          invStatus: '10',
        },
      ],
    });
  // Only 2 pieces are there. The refusal must come without losing the former order, which still
  // waits for approval.
  expect(() => change(3)).toThrow('库存不足');
  expect(ordersToApprove(world, agent)).toContain(former);
  // The changed order comes from the seller, so it skips the approval and is ready to be shipped.
  // The former order is replaced then, which is why a second change under its id fails.
  const changed = change(2);
  expect(ordersToApprove(world, agent)).not.toContain(former);
  expect(ordersToShip(world, agent)).toContain(changed);
  expect(() => change(2)).toThrow('不能修改');
});

test('moveStock: does nothing if a part of a transfer is impossible', () => {
  const world = createWorld();
  addStock(world, demo, '700101', 2);
  const transfer = (quantity: number, wmrWarehouse: string) =>
    moveStock(
      world,
      demo,
      [
        { productId, wmrWarehouse: '700101', quantity: -quantity },
        { productId, wmrWarehouse, quantity },
      ],
      { transactionType: '调拨', stvNum: '' },
    );
  // The 2 pieces would suffice for the outgoing part, but the target belongs to another dealer.
  // The check of the movements below shows that the first part wasn't carried out either.
  expect(() => transfer(1, '700201')).toThrow('请选择仓库');
  expect(() => transfer(3, '700102')).toThrow('库存不足');
  expect(world.movements.filter(movement => movement.transactionType === '调拨')).toHaveLength(0);
  transfer(2, '700102');
  // A transfer between the dealer's own warehouses doesn't change its total.
  expect(piecesOf(world, demo)).toBe(2);
});

test('approve: refuses sales of dealers with an overdue stock statement', () => {
  const world = createWorld();
  const store = 505;
  addStock(world, store, '700501', 1);
  const sold = order(world, 1, { sellerId: store });
  // The same call is made before and after signing, which shows that the overdue statements were
  // the sole obstacle.
  const sell = () => approve(world, sold, portionsFor(world, sold));
  expect(sell).toThrow('对账单');
  for (const { sheetNo } of overdueStatements(world, store)) signStatement(world, sheetNo);
  sell();
  expect(ordersToShip(world, store)).toContain(sold);
});

test('sell: reserves the goods for two hours, or until they are shipped if the delivery is paid', () => {
  const world = createWorld();
  addStock(world, demo, '700101', 2);
  const offer = { ...newOrder(world, 1, { deliveryCode: '04' }), sellerId: demo };
  // Two equal sales of one piece each, which reserve the whole stock of 2. Their delivery code
  // brings a fee, and the fee of the first one gets paid.
  const [paid, unpaid] = [1, 2].map(() => sell(world, offer, [{ wmrWarehouse: '700101' }]));
  if (!paid || !unpaid) throw new Error('Nothing was sold');
  expect(() => shipOrder(world, paid)).toThrow('请先支付');
  const fees = world.fees.filter(({ code }) => code === paid.feeCode);
  payFees(world, fees, '余额支付', 15691143853);
  expect(() => payFees(world, fees, '余额支付', 15691143853)).toThrow('请勿重复支付');
  expect(piecesOf(world, demo)).toBe(0);
  // Three hours exceed the two-hour limit. The unpaid sale is cancelled and its piece is available
  // again, while the paid one keeps its piece and can still be shipped below.
  world.ahead += 3;
  expect(piecesOf(world, demo)).toBe(1);
  expect(saleOf(world, unpaid, demo)).toMatchObject({ statusName: '已取消' });
  shipOrder(world, paid);
});

test('cancelOrder: refunds paid delivery fees, and cancels unpaid ones', () => {
  const world = createWorld();
  const toUser = { customerId: demo, deliveryCode: '04' };
  const before = balanceOf(world, demo, feePurse).free;
  // Places an order together with its delivery fee, and stops the test with a clear message if no
  // fee was charged.
  function charged() {
    const placed = order(world, 1, toUser);
    const fee = world.fees.find(({ code }) => code === placed.feeCode);
    if (!fee) throw new Error('Nothing is charged');
    return { sent: placed, fee };
  }
  const [paid, unpaid] = [charged(), charged()];
  payFees(world, [paid.fee], '余额支付', 15691143853);
  expect(balanceOf(world, demo, feePurse).free).toBeLessThan(before);
  for (const { sent } of [paid, unpaid]) cancelOrder(world, sent);
  // The paid fee has come back in full, and the unpaid one never lowered the balance. Once its
  // order is cancelled, that fee can't be paid any more.
  expect(balanceOf(world, demo, feePurse).free).toBe(before);
  expect(() => payFees(world, [unpaid.fee], '余额支付', 15691143853)).toThrow('无需支付');
});

test('cancelReturn, evaluate: goods go back to the buyer; an order is evaluated once', () => {
  const world = createWorld();
  addStock(world, agent, '700201', 3);
  const refused = order(world, 1, { customerId: distributor, sellerId: agent });
  reject(world, refused);
  expect(() => reject(world, refused)).toThrow('请勿重复操作');
  // A rejected order offers no evaluation, in contrast to the received one below.
  expect(purchaseOf(world, refused)).toMatchObject({ statusValue: '已驳回', evaluation: 0 });

  const deal = order(world, 2, { customerId: distributor, sellerId: agent });
  approve(world, deal, portionsFor(world, deal));
  shipOrder(world, deal);
  receiveAll(world, deal, '700301');
  const lineId = deal.lines[0]?.id ?? 0;
  const goodsReturn = returnGoods(world, deal, [{ lineId, quantity: 2, wmrWarehouse: '700301' }]);
  // Goods leave the buyer's stock when the return is requested, before the seller has received
  // them. That is why cancelling the return has to put both pieces back.
  expect(piecesOf(world, distributor)).toBe(0);
  cancelReturn(world, goodsReturn);
  expect(piecesOf(world, distributor)).toBe(2);
  expect(returnOf(world, goodsReturn)).toMatchObject({
    statusName: '已取消',
    pDocumentNum: deal.code,
  });

  // The flags change with the evaluation: evaluation goes from 1 to 0 and appendEvaluation becomes
  // 1, so a second opinion is possible only as an addition.
  expect(purchaseOf(world, deal)).toMatchObject({ evaluation: 1, evaluated: 0 });
  const scores = { scoreProduct: 9, scorePrice: 8, scoreProfit: 7 };
  const remarkUrlEntity = { imgUrls: [], videoUrls: [] };
  const opinion = { type: 1 as const, productId, ...scores, remark: '', remarkUrlEntity };
  evaluate(world, deal, 'fx', [opinion]);
  expect(() => evaluate(world, deal, 'fx', [opinion])).toThrow('已评价');
  expect(purchaseOf(world, deal)).toMatchObject({ evaluation: 0, appendEvaluation: 1 });
});

test('sell: adds the end user to the customers, and the sale to the community task', () => {
  const world = createWorld();
  addStock(world, demo, '700101', 1);
  const taskId = world.communities.tasks[0]?.taskId ?? 0;
  const before = resultsOf(world, taskId);
  // The user is later found by this phone number and gets the contact as name. The taskId makes
  // the sale count for the community task, with one more guest and the order's total.
  const offer = newOrder(world, 1, { phone: '13900002222', contact: '秦朗', taskId });
  const { total } = sell(world, { ...offer, sellerId: demo }, [{ wmrWarehouse: '700101' }]);
  const user = world.potentialUsers.find(({ phone }) => phone === '13900002222');
  expect(user && userOf(world, user)).toMatchObject({ userName: '秦朗', userTypeName: '成交用户' });
  expect(resultsOf(world, taskId)).toEqual({
    guests: before.guests + 1,
    sales: before.sales + total,
  });
});

test('messagesOf: shows a notice on its date', () => {
  const world = createWorld();
  const account = world.accounts.find(({ customerId }) => customerId === demo);
  const box = () => messagesOf(world, account as never);
  const bought = order(world, 1, { customerId: demo });
  // The notice depends on the world's time: it is hidden right after the order and appears 25
  // hours later, with no other call in between.
  const hasNotice = () => box().notices.some(({ orderCode }) => orderCode === bought.code);
  expect(hasNotice()).toBe(false);
  world.ahead += 25;
  expect(hasNotice()).toBe(true);
});
