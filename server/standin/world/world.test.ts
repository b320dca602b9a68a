import { createStandin } from '../';
import type { World } from './';
import { reachedBy } from './communities';
import { evaluate } from './evaluations';
import { boxOf } from './messages';
import { balanceOf, costOf, feePurse, flowOf, payFees, payOrder } from './money';
import type { Order } from './orders';
import { decideOn, takePart } from './participations';
import { cancel, type Placed, place } from './placing';
import { userOf } from './potentialUsers';
import { productOf } from './products';
import { makerOrder, purchaseOf, receive, receiveAll, toReceive } from './purchases';
import { amountOf, rebateIn } from './rebates';
import { sellToDealer } from './retail';
import { giveBack, returnOf, sendBack, takeIn, toTakeIn } from './returns';
import { approve, issue, portionsFor, reject, saleOf, sell, toApprove, toIssue } from './sales';
import { answerSettlements } from './settlements';
import { overdue, seal } from './statements';
import { available, move } from './stock';
import { agentPrice, makerPrice } from './trade';

const [demo, agent, distributor] = [501, 502, 503];
const productId = 30002;

const start = () => createStandin().world;
const has = (world: World, dealer: number) => available(world, dealer, productId).own;

/** An order of one product: of a dealer, from the maker or its agent, or of an end user. */
function wanted(world: World, quantity: number, parties: Partial<Order>, id = productId): Placed {
  const product = productOf(world, id);
  const { customerId, sellerId } = parties;
  const price = sellerId ? agentPrice(product) : makerPrice(product);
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
  place(world, wanted(world, quantity, parties));

const bring = (world: World, dealer: number, wmrWarehouse: string, quantity: number) =>
  move(world, dealer, [{ productId, wmrWarehouse, quantity }], {
    transactionType: '采购入库',
    stvNum: '',
  });

test('the past adds up: every piece and every yuan has come from somewhere', () => {
  start();
  const before = process.cpuUsage();
  const world = start();
  expect(process.cpuUsage(before).user / 1000).toBeLessThan(150);

  for (const line of world.stock) {
    const { customerId, wmrWarehouse, invStatusId } = line;
    const moved = world.movements.filter(
      one =>
        one.customerId === customerId &&
        one.productId === line.productId &&
        one.wmrWarehouse === wmrWarehouse &&
        one.invStatusId === invStatusId,
    );
    expect(line.totalBig).toBe(moved.reduce((sum, { btransQty }) => sum + btransQty, 0));
    expect(line.totalBig).toBeGreaterThanOrEqual(0);
  }
  for (const { id } of world.customers)
    expect(balanceOf(world, id, '1101-201').free).toBeGreaterThanOrEqual(0);
});

test('what is bought, received, sold and taken back is there once, and paid once', () => {
  const world = start();
  const { org, group } = productOf(world, productId);
  const money = () => balanceOf(world, demo, `${org.id}-${group.id}`);
  const before = money();
  const bought = order(world, 3, { customerId: demo });
  expect(money()).toMatchObject({ account: before.account, free: before.free - bought.total });
  expect(() => receiveAll(world, bought, '700101')).toThrow('尚未发货');

  world.ahead += 25;
  expect(makerOrder(world, bought)).toMatchObject({ orderStatus: '发货中', canCancel: 'N' });
  expect(toReceive(world, demo)).toContain(bought);
  expect(() => cancel(world, bought)).toThrow('不能取消');
  receiveAll(world, bought, '700101');
  expect(() => receiveAll(world, bought, '700101')).toThrow();
  const again = [{ lineId: bought.lines[0]?.id ?? 0, quantity: 1, wmrWarehouse: '700101' }];
  expect(() => receive(world, bought, again)).toThrow('请勿重复入库');
  expect(has(world, demo)).toBe(3);

  const offer = (quantity: number) => ({
    ...wanted(world, quantity, {}),
    sellerId: demo,
    contact: '林晓',
  });
  const orders = world.orders.length;
  expect(() => sell(world, offer(4), [{ wmrWarehouse: '700101' }])).toThrow('库存不足');
  expect(world.orders).toHaveLength(orders);
  const sold = sell(world, offer(2), [{ wmrWarehouse: '700101' }]);
  expect(has(world, demo)).toBe(1);
  issue(world, sold);
  expect(() => issue(world, sold)).toThrow('已出库');

  const portion = { lineId: sold.lines[0]?.id ?? 0, quantity: 1, wmrWarehouse: '700101' };
  const back = giveBack(world, sold, [portion]);
  expect(() => giveBack(world, sold, [{ ...portion, quantity: 2 }])).toThrow('超过可退数量');
  takeIn(world, back, [portion]);
  expect(() => takeIn(world, back, [portion])).toThrow('请勿重复入库');
  expect(has(world, demo)).toBe(2);
  expect(money().account).toBeCloseTo(before.account - bought.total);

  giveBack(world, bought, again);
  expect(has(world, demo)).toBe(1);
  world.ahead += 73;
  expect(money().account).toBeCloseTo(before.account - (bought.total * 2) / 3);
});

test('what is paid by itself is paid in time, and comes back with what is called off', () => {
  const world = start();
  const late = order(world, 2, { customerId: demo, paidOnline: false });
  const bought = order(world, 3, { customerId: demo, paidOnline: false });
  const free = () => balanceOf(world, demo, bought.orgAndGroup).free;
  const before = free();
  const [line] = bought.lines;
  const price = line?.price ?? 0;
  cancel(world, bought, new Map([[line?.id ?? 0, 1]]));
  payOrder(world, bought, '余额支付');
  expect(free()).toBeCloseTo(before - price * 2);
  cancel(world, bought, new Map([[line?.id ?? 0, 1]]));
  expect(free()).toBeCloseTo(before - price);
  cancel(world, bought);
  expect(free()).toBeCloseTo(before);

  world.ahead += 25;
  expect(makerOrder(world, late)).toMatchObject({ orderStatus: '已取消', canCancel: 'N' });
  expect(() => payOrder(world, late)).toThrow('逾期');
});

test('a rebate is there to be set off once the dealer has agreed to it', () => {
  const world = start();
  const own = world.settlements.filter(({ customerId }) => customerId === demo);
  const [agreed] = own;
  const contested = own.find(({ groupId }) => groupId !== agreed?.groupId);
  // Some months have only one settlement.
  for (const one of [agreed, contested]) if (one) one.state = 'pending';
  const rebate = (of = agreed) => rebateIn(world, demo, `1101-${of?.groupId}`);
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

test('rebates are set off once, and are money of the dealer from then on', () => {
  const world = start();
  const agreed = world.settlements.find(
    ({ customerId, state, cashed }) => customerId === demo && state === 'confirmed' && !cashed,
  );
  const product = world.products.find(
    ({ group, unpriced }) => group.id === agreed?.groupId && !unpriced,
  );
  const wish = { ...wanted(world, 1, { customerId: demo }, product?.id), setsOff: true };
  const purse = wish.orgAndGroup;
  const [rebates, { free }] = [rebateIn(world, demo, purse), balanceOf(world, demo, purse)];
  expect(rebates).toBeGreaterThan(0);
  const [first, second] = [place(world, wish), place(world, wish)];
  const spent = costOf(first) + costOf(second);
  expect(rebateIn(world, demo, purse)).toBe(0);
  expect(balanceOf(world, demo, purse).free).toBeCloseTo(free + rebates - spent);
  for (const order of [first, second]) cancel(world, order);
  expect(rebateIn(world, demo, purse)).toBe(rebates);
  expect(balanceOf(world, demo, purse).free).toBeCloseTo(free);
});

test('what an agent turns down can be ordered anew under its claim', () => {
  const world = start();
  const [offer] = world.activities[0]?.lines ?? [];
  const [claim] = takePart(world, distributor, [{ id: offer?.id ?? 0, quantity: 2 }]);
  const activity = { userActivityCode: claim?.code };
  const parties = { customerId: distributor, sellerId: agent, activity };
  const deal = place(world, wanted(world, 2, parties, offer?.productId));
  Object.assign(claim ?? {}, { ordered: 2 });
  decideOn(world, deal, () => reject(world, deal));
  expect(claim?.ordered).toBe(0);
});

test('a sample that the maker brings to a distributor stays in none of its agent’s warehouses', () => {
  const world = start();
  const store = world.stores.find(({ customerId }) => customerId === distributor);
  const before = has(world, agent);
  const wish = wanted(world, 1, { customerId: agent, type: 'sample', storeId: store?.id });
  const bought = place(world, wish);
  world.ahead += 30;
  receiveAll(world, bought, '700201');
  expect(has(world, agent)).toBe(before);
});

test('rebates of the past were set off against later purchases, and went through the purse', () => {
  const world = start();
  const cashed = world.settlements.filter(one => one.customerId === demo && one.cashed);
  expect(cashed.length).toBeGreaterThan(0);
  for (const one of cashed) {
    const order = world.orders.find(({ id }) => id === one.cashedBy);
    expect((one.confirmed ?? '') < (order?.created ?? '')).toBe(true);
    const flow = flowOf(world, demo, order?.orgAndGroup ?? '');
    expect(flow).toContainEqual(
      expect.objectContaining({ voucher: one.number, amount: amountOf(one) }),
    );
  }
});

test('an order between dealers is one order, whoever looks', () => {
  const world = start();
  bring(world, agent, '700201', 5);
  const deal = order(world, 4, { customerId: distributor, sellerId: agent });
  expect(toApprove(world, agent)).toContain(deal);
  const lineId = deal.lines[0]?.id ?? 0;
  approve(world, deal, [{ lineId, quantity: 3, wmrWarehouse: '700201' }]);
  expect([has(world, agent), has(world, distributor)]).toEqual([2, 0]);
  expect(toIssue(world, agent)).toContain(deal);

  issue(world, deal);
  const { documentNum, statusValue, purchaseOrderItem } = purchaseOf(world, deal);
  expect(statusValue).toBe('待收货');
  expect(purchaseOrderItem).toMatchObject([{ orderedQty: 4, cancelQty: 1, waitStockBQty: 3 }]);
  expect(saleOf(world, deal, agent)).toMatchObject({
    purchaseNum: documentNum,
    documentType: 'normal',
    salesOrderItem: [{ borderedQty: 4, backnowledgedQty: 3, shippedBqty: 3, cancelQty: 1 }],
  });

  receiveAll(world, deal, '700301');
  const portion = { lineId, quantity: 1, wmrWarehouse: '700301' };
  const back = giveBack(world, deal, [portion]);
  expect(toTakeIn(world, agent)).toContain(back);
  takeIn(world, back, [{ ...portion, wmrWarehouse: '700201', invStatusId: '30' }]);
  expect([has(world, agent), has(world, distributor)]).toEqual([2, 2]);
});

test.each<[string, string, (world: World) => unknown]>([
  ['more than there is', '库存不足', world => bring(world, demo, '700101', -1)],
  ["another dealer's warehouse", '请选择仓库', world => bring(world, demo, '700201', 1)],
  ['more than the money', '余额不足', world => order(world, 500, { customerId: demo })],
  [
    'another price than that of the product',
    '价格已变化',
    world => {
      const offer = wanted(world, 1, { customerId: demo });
      return place(world, { ...offer, lines: offer.lines.map(line => ({ ...line, price: 1 })) });
    },
  ],
  [
    'goods that are promised to somebody else',
    '库存不足',
    world => {
      bring(world, demo, '700101', 2);
      const [first, second] = [1, 2].map(() => order(world, 2, { sellerId: demo })) as [
        Order,
        Order,
      ];
      const portions = portionsFor(world, first);
      approve(world, first, portions);
      approve(world, second, [{ ...portions[0], lineId: second.lines[0]?.id } as never]);
    },
  ],
])('refuses %s', (_, reason, attempt) => {
  expect(() => attempt(start())).toThrow(reason);
});

test('a changed order takes the place of the former one, unless it is refused', () => {
  const world = start();
  bring(world, agent, '700201', 2);
  const former = order(world, 1, { customerId: distributor, sellerId: agent });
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
  expect(() => change(3)).toThrow('库存不足');
  expect(toApprove(world, agent)).toContain(former);
  const changed = change(2);
  expect(toApprove(world, agent)).not.toContain(former);
  expect(toIssue(world, agent)).toContain(changed);
  expect(() => change(2)).toThrow('不能修改');
});

test('a transfer is made as a whole or not at all', () => {
  const world = start();
  bring(world, demo, '700101', 2);
  const transfer = (quantity: number, wmrWarehouse: string) =>
    move(
      world,
      demo,
      [
        { productId, wmrWarehouse: '700101', quantity: -quantity },
        { productId, wmrWarehouse, quantity },
      ],
      { transactionType: '调拨', stvNum: '' },
    );
  expect(() => transfer(1, '700201')).toThrow('请选择仓库');
  expect(() => transfer(3, '700102')).toThrow('库存不足');
  expect(world.movements.filter(one => one.transactionType === '调拨')).toHaveLength(0);
  transfer(2, '700102');
  expect(has(world, demo)).toBe(2);
});

test('who owes a stock statement sells nothing until it is sealed', () => {
  const world = start();
  const store = 505;
  bring(world, store, '700501', 1);
  const sold = order(world, 1, { sellerId: store });
  const sell = () => approve(world, sold, portionsFor(world, sold));
  expect(sell).toThrow('对账单');
  for (const { sheetNo } of overdue(world, store)) seal(world, sheetNo);
  sell();
  expect(toIssue(world, store)).toContain(sold);
});

test('a delivery that nobody pays keeps the goods for two hours, a paid one for good', () => {
  const world = start();
  bring(world, demo, '700101', 2);
  const offer = { ...wanted(world, 1, { deliveryCode: '04' }), sellerId: demo };
  const [paid, unpaid] = [1, 2].map(() => sell(world, offer, [{ wmrWarehouse: '700101' }]));
  if (!paid || !unpaid) throw new Error('Nothing was sold');
  expect(() => issue(world, paid)).toThrow('请先支付');
  const fees = world.fees.filter(({ code }) => code === paid.feeCode);
  payFees(world, fees, '余额支付', 15691143853);
  expect(() => payFees(world, fees, '余额支付', 15691143853)).toThrow('请勿重复支付');
  expect(has(world, demo)).toBe(0);
  world.ahead += 3;
  expect(has(world, demo)).toBe(1);
  expect(saleOf(world, unpaid, demo)).toMatchObject({ statusName: '已取消' });
  issue(world, paid);
});

test('the delivery of an order that was called off costs nothing', () => {
  const world = start();
  const toUser = { customerId: demo, deliveryCode: '04' };
  const before = balanceOf(world, demo, feePurse).free;
  function charged() {
    const sent = order(world, 1, toUser);
    const fee = world.fees.find(({ code }) => code === sent.feeCode);
    if (!fee) throw new Error('Nothing is charged');
    return { sent, fee };
  }
  const [paid, unpaid] = [charged(), charged()];
  payFees(world, [paid.fee], '余额支付', 15691143853);
  expect(balanceOf(world, demo, feePurse).free).toBeLessThan(before);
  for (const { sent } of [paid, unpaid]) cancel(world, sent);
  expect(balanceOf(world, demo, feePurse).free).toBe(before);
  expect(() => payFees(world, [unpaid.fee], '余额支付', 15691143853)).toThrow('无需支付');
});

test('what a seller refuses goes back, and an order is judged once', () => {
  const world = start();
  bring(world, agent, '700201', 3);
  const refused = order(world, 1, { customerId: distributor, sellerId: agent });
  reject(world, refused);
  expect(() => reject(world, refused)).toThrow('请勿重复操作');
  expect(purchaseOf(world, refused)).toMatchObject({ statusValue: '已驳回', evaluation: 0 });

  const deal = order(world, 2, { customerId: distributor, sellerId: agent });
  approve(world, deal, portionsFor(world, deal));
  issue(world, deal);
  receiveAll(world, deal, '700301');
  const lineId = deal.lines[0]?.id ?? 0;
  const back = giveBack(world, deal, [{ lineId, quantity: 2, wmrWarehouse: '700301' }]);
  expect(has(world, distributor)).toBe(0);
  sendBack(world, back);
  expect(has(world, distributor)).toBe(2);
  expect(returnOf(world, back)).toMatchObject({ statusName: '已取消', pDocumentNum: deal.code });

  expect(purchaseOf(world, deal)).toMatchObject({ evaluation: 1, evaluated: 0 });
  const scores = { scoreProduct: 9, scorePrice: 8, scoreProfit: 7 };
  const remarkUrlEntity = { imgUrls: [], videoUrls: [] };
  const opinion = { type: 1 as const, productId, ...scores, remark: '', remarkUrlEntity };
  evaluate(world, deal, 'fx', [opinion]);
  expect(() => evaluate(world, deal, 'fx', [opinion])).toThrow('已评价');
  expect(purchaseOf(world, deal)).toMatchObject({ evaluation: 0, appendEvaluation: 1 });
});

test('an end user who buys is known from then on, and counts for the task that found him', () => {
  const world = start();
  bring(world, demo, '700101', 1);
  const taskId = world.communities.tasks[0]?.taskId ?? 0;
  const before = reachedBy(world, taskId);
  const offer = wanted(world, 1, { phone: '13900002222', contact: '秦朗', taskId });
  const { total } = sell(world, { ...offer, sellerId: demo }, [{ wmrWarehouse: '700101' }]);
  const user = world.potentialUsers.find(({ phone }) => phone === '13900002222');
  expect(user && userOf(world, user)).toMatchObject({ userName: '秦朗', userTypeName: '成交用户' });
  expect(reachedBy(world, taskId)).toEqual({
    guests: before.guests + 1,
    sales: before.sales + total,
  });
});

test('messages come when their time has come, and to-dos go when they are done', () => {
  const world = start();
  const account = world.accounts.find(({ customerId }) => customerId === demo);
  const box = () => boxOf(world, account as never);
  const bought = order(world, 1, { customerId: demo });
  const told = () => box().notices.some(({ orderCode }) => orderCode === bought.code);
  expect(told()).toBe(false);
  world.ahead += 25;
  expect(told()).toBe(true);
});
