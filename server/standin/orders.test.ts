import { createStandin, type Standin } from './';
import type { Fields } from './kit';
import { clientOf } from './testClient';

const findProduct = (
  standin: Standin,
  matches: (one: Standin['world']['products'][0]) => boolean,
) => {
  const product = standin.world.products.find(matches);
  if (!product) throw new Error('No such product');
  return product;
};

const seedOrderCount = createStandin().world.orders.length;

/** The orders that the test itself has placed. */
const newOrders = ({ world }: Standin) => world.orders.slice(0, -seedOrderCount);

const dataOf = (standin: Standin) => ({
  cart: standin.world.cart.filter(({ customerId }) => customerId === 502),
  orders: newOrders(standin),
});

/** Opens the order confirmation for three pieces of a product in the cart, under its first policy. */
async function openSettlement(standin = createStandin()) {
  const client = clientOf(standin, 'agent');
  const { id, org, group, policies } = findProduct(
    standin,
    one => one.policies.length > 0 && one.group.id === 201 && !one.freeShipping,
  );
  await client.get('/cart/addToCartNew.nd', { productId: id, orgId: org.id, num: 3 });
  const cartId = dataOf(standin).cart[0]?.id;
  const orgAndGroup = `${org.id}-${group.id}`;
  const versions = `${policies[0]?.id}`;
  const settlement = await client.get('/cart/settlement.nd', {
    carts: cartId,
    versions,
    orgAndGroup,
  });
  const order: Fields = {
    orderCartIds: `${cartId}`,
    versions,
    orgAndGroup,
    trans: 502002,
    contact: '周海',
    mobile: '13800000001',
    billTo: settlement.cartOrder.billToDTOs[0].id,
    address1: settlement.cartOrder.customerAddressDTOs[0].id,
  };
  const submit = (change: Fields = {}) =>
    client.post('/cart/saveOrder.nd', { ...order, ...change });
  return {
    standin,
    client,
    shown: settlement,
    order,
    submit,
    cartId,
    line: settlement.cartOrder.cartMap[orgAndGroup][0],
  };
}

describe('POST /cart/saveOrder.nd', () => {
  it('places the order once, at the price of the settlement', async () => {
    const { standin, submit, line } = await openSettlement();
    const { b2bOrderCode } = await submit();
    expect(dataOf(standin).orders).toMatchObject([
      { code: b2bOrderCode, total: Math.round(line.price * 300) / 100, lines: [{ quantity: 3 }] },
    ]);
    expect(dataOf(standin).cart).toHaveLength(0);
    expect(await submit()).toMatchObject({ code: 1, msg: expect.stringContaining('购物车') });
    expect(dataOf(standin).orders).toHaveLength(1);
  });

  it.each<[string, (context: Awaited<ReturnType<typeof openSettlement>>) => unknown]>([
    ['a policy other than the one in the settlement', ({ submit }) => submit({ versions: '' })],
    [
      'a quantity that was changed in the meantime',
      async ({ client, submit, cartId }) => {
        await client.post('/cart/updateQuantity.nd', { cartId, quantity: 5 });
        return submit();
      },
    ],
    [
      'a price that was changed in the meantime',
      ({ standin, submit, line }) => {
        const changed = findProduct(standin, ({ id }) => id === line.productId);
        for (const policy of changed.policies) policy.price += 10;
        return submit();
      },
    ],
    [
      'more pieces than the policy allows',
      ({ standin, submit, line }) => {
        const changed = findProduct(standin, ({ id }) => id === line.productId);
        for (const policy of changed.policies) policy.canQuantity = 2;
        return submit();
      },
    ],
    ["another dealer's address", ({ submit }) => submit({ address1: 1 })],
    [
      'a warehouse without its town',
      ({ submit, order }) => submit({ address1: order.address1 + 1 }),
    ],
    ['a delivery without a receiver', ({ submit }) => submit({ trans: 502004 })],
  ])('refuses %s', async (_, attempt) => {
    const deal = await openSettlement();
    expect(await attempt(deal)).toMatchObject({ code: 1 });
    expect(dataOf(deal.standin).orders).toHaveLength(0);
    expect(dataOf(deal.standin).cart).toHaveLength(1);
  });

  it('places the order although its answer is lost, and refuses a second attempt', async () => {
    const { standin, submit } = await openSettlement();
    standin.faults.add({ on: '/cart/saveOrder.nd', times: 1, lost: 'answer' });
    await expect(submit()).rejects.toThrow('lost');
    expect(await submit()).toMatchObject({ code: 1 });
    expect(dataOf(standin).orders).toHaveLength(1);
  });
});

it('POST /orderServiceFee/sapPay.nd: pays a delivery fee once, from the balance', async () => {
  const { standin, client, submit, line } = await openSettlement();
  const { serviceFeeCode } = await submit({
    trans: 502004,
    town: '370212001000',
    address3: '松岭路8号',
    salesShopInfoId: 700201,
    orderCartList: JSON.stringify([
      {
        cartId: line.id,
        retailPrice: findProduct(standin, ({ id }) => id === line.productId).retailPrice,
      },
    ]),
  });
  const pay = () =>
    client.post('/orderServiceFee/sapPay.nd', {
      feeCodeList: [serviceFeeCode],
      invoiceType: 15691143853,
    });
  const money = async () => (await client.post('/orderServiceFee/queryYue.nd')).msg.canUseMoney;
  const before = await money();
  expect(await pay()).toMatchObject({ code: 0 });
  expect(await pay()).toMatchObject({ code: 1, msg: '服务费单据已支付，请勿重复支付' });
  expect(await money()).toBeCloseTo(before - (standin.world.fees[0]?.amount ?? 0));
});

describe('submitBatchPurchaseOrder', () => {
  async function attempt(change: (item: Fields) => Fields) {
    const standin = createStandin();
    const client = clientOf(standin, 'fx');
    const { id, org } = findProduct(standin, ({ unpriced }) => !unpriced);
    await client.get('/cart/addToCartNew.nd', { productId: id, orgId: org.id, num: 2 });
    const prices = await client.get('/product/fxPrice.nd', { productId: id, orgId: org.id });
    const price = prices.list[0].standardPrice;
    const item = { productCode: id, price, orderedQty: 2, amount: price * 2 };
    const answer = await client.dms('submitBatchPurchaseOrder', {
      purchaseOrder: {
        deliveryMode: '02',
        contact: '李惠',
        contactInfo: '13800000011',
        totalAmount: price * 2,
        purchaseOrderItem: [change({ ...item, cartId: standin.world.cart.at(-1)?.id })],
      },
    });
    return { answer, placed: newOrders(standin) };
  }

  it("places a distributor's order at the price of its agent", async () => {
    const { answer, placed } = await attempt(item => item);
    expect(answer).toMatchObject({ code: '0', msg: placed[0]?.code });
  });

  it.each([
    ['price', (item: Fields) => ({ ...item, price: item.price - 1, amount: item.amount - 2 })],
    ['quantity', (item: Fields) => ({ ...item, orderedQty: 1, amount: item.price })],
    ['amount', (item: Fields) => ({ ...item, amount: item.amount - 1 })],
  ])('refuses another %s', async (_, change) => {
    const { answer, placed } = await attempt(change);
    expect(answer.code).toBe('1');
    expect(placed).toHaveLength(0);
  });
});

test('POST /engineering/saveEngineerOrder.nd: refuses more than was agreed for the building site', async () => {
  const standin = createStandin();
  const client = clientOf(standin);
  const project = standin.world.projects.find(({ customerId }) => customerId === 501);
  const [line] = project?.lines ?? [];
  const ask = () => client.post('/placeOrder/orderDetail.nd', { mainId: project?.id, flag: 2 });
  const { customerAddressDTOs, billToDTOs } = await ask();
  const order = (count: number) =>
    client.post('/engineering/saveEngineerOrder.nd', {
      id: project?.id,
      count: JSON.stringify([{ id: line?.id, count }]),
      deliveryTypeId: 502002,
      contact: '周海',
      contactPhone: '13800000001',
      shipToId: customerAddressDTOs[0].id,
      billToId: billToDTOs[0].id,
    });
  const rest = (line?.agreed ?? 0) - 2;
  expect(await order(2)).toMatchObject({ b2bOrderCode: newOrders(standin)[0]?.code });
  expect(newOrders(standin)).toMatchObject([{ lines: [{ price: line?.price, quantity: 2 }] }]);
  expect(await order(rest + 1)).toMatchObject({
    code: 1,
    msg: expect.stringContaining('超出工程可下单数量'),
  });
  expect((await ask()).detailList[0]).toMatchObject({ amount: rest + 2, buyCount: 2 });
  expect(newOrders(standin)).toHaveLength(1);
});
