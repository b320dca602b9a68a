import { createStandin, type Standin } from './';
import type { Fields } from './kit';
import { clientOf } from './testClient';

const product = (standin: Standin, fits: (one: Standin['world']['products'][0]) => boolean) => {
  const found = standin.world.products.find(fits);
  if (!found) throw new Error('No such product');
  return found;
};

const past = createStandin().world.orders.length;

/** The orders that the test has placed. */
const ordered = ({ world }: Standin) => world.orders.slice(0, -past);

const own = (standin: Standin) => ({
  cart: standin.world.cart.filter(({ customerId }) => customerId === 502),
  orders: ordered(standin),
});

/** Three pieces of a product with policies in the cart; the confirmation uses the first policy. */
async function settled(standin = createStandin()) {
  const client = clientOf(standin, 'agent');
  const { id, org, group, policies } = product(
    standin,
    one => one.policies.length > 0 && one.group.id === 201 && !one.freeShipping,
  );
  await client.get('/cart/addToCartNew.nd', { productId: id, orgId: org.id, num: 3 });
  const cartId = own(standin).cart[0]?.id;
  const orgAndGroup = `${org.id}-${group.id}`;
  const versions = `${policies[0]?.id}`;
  const shown = await client.get('/cart/settlement.nd', { carts: cartId, versions, orgAndGroup });
  const order: Fields = {
    orderCartIds: `${cartId}`,
    versions,
    orgAndGroup,
    trans: 502002,
    contact: '周海',
    mobile: '13800000001',
    billTo: shown.cartOrder.billToDTOs[0].id,
    address1: shown.cartOrder.customerAddressDTOs[0].id,
  };
  const submit = (change: Fields = {}) =>
    client.post('/cart/saveOrder.nd', { ...order, ...change });
  return {
    standin,
    client,
    shown,
    order,
    submit,
    cartId,
    line: shown.cartOrder.cartMap[orgAndGroup][0],
  };
}

describe('an order from the maker', () => {
  it('costs what its settlement showed, and can be placed once', async () => {
    const { standin, submit, line } = await settled();
    const { b2bOrderCode } = await submit();
    expect(own(standin).orders).toMatchObject([
      { code: b2bOrderCode, total: Math.round(line.price * 300) / 100, lines: [{ quantity: 3 }] },
    ]);
    expect(own(standin).cart).toHaveLength(0);
    expect(await submit()).toMatchObject({ code: 1, msg: expect.stringContaining('购物车') });
    expect(own(standin).orders).toHaveLength(1);
  });

  it.each<[string, (deal: Awaited<ReturnType<typeof settled>>) => unknown]>([
    ['another policy than the one shown', ({ submit }) => submit({ versions: '' })],
    [
      'a quantity changed meanwhile',
      async ({ client, submit, cartId }) => {
        await client.post('/cart/updateQuantity.nd', { cartId, quantity: 5 });
        return submit();
      },
    ],
    [
      'a price changed meanwhile',
      ({ standin, submit, line }) => {
        const changed = product(standin, ({ id }) => id === line.productId);
        for (const policy of changed.policies) policy.price += 10;
        return submit();
      },
    ],
    [
      'more than the policy still allows',
      ({ standin, submit, line }) => {
        const changed = product(standin, ({ id }) => id === line.productId);
        for (const policy of changed.policies) policy.canQuantity = 2;
        return submit();
      },
    ],
    ["somebody else's address", ({ submit }) => submit({ address1: 1 })],
    [
      'a warehouse without its town',
      ({ submit, order }) => submit({ address1: order.address1 + 1 }),
    ],
    ['a delivery to nobody', ({ submit }) => submit({ trans: 502004 })],
  ])('is refused with %s', async (_, attempt) => {
    const deal = await settled();
    expect(await attempt(deal)).toMatchObject({ code: 1 });
    expect(own(deal.standin).orders).toHaveLength(0);
    expect(own(deal.standin).cart).toHaveLength(1);
  });

  it('exists although its answer was lost, and a second attempt finds the cart empty', async () => {
    const { standin, submit } = await settled();
    standin.faults.add({ on: '/cart/saveOrder.nd', times: 1, lost: 'answer' });
    await expect(submit()).rejects.toThrow('lost');
    expect(await submit()).toMatchObject({ code: 1 });
    expect(own(standin).orders).toHaveLength(1);
  });
});

it('takes a delivery fee once, within its time, from the money that is there', async () => {
  const { standin, client, submit, line } = await settled();
  const { serviceFeeCode } = await submit({
    trans: 502004,
    town: '370212001000',
    address3: '松岭路8号',
    salesShopInfoId: 700201,
    orderCartList: JSON.stringify([
      {
        cartId: line.id,
        retailPrice: product(standin, ({ id }) => id === line.productId).retailPrice,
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

describe("a distributor's order", () => {
  async function attempt(change: (item: Fields) => Fields) {
    const standin = createStandin();
    const client = clientOf(standin, 'fx');
    const { id, org } = product(standin, ({ unpriced }) => !unpriced);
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
    return { answer, placed: ordered(standin) };
  }

  it('goes to the agent at the price that the agent told', async () => {
    const { answer, placed } = await attempt(item => item);
    expect(answer).toMatchObject({ code: '0', msg: placed[0]?.code });
  });

  it.each([
    ['price', (item: Fields) => ({ ...item, price: item.price - 1, amount: item.amount - 2 })],
    ['quantity', (item: Fields) => ({ ...item, orderedQty: 1, amount: item.price })],
    ['amount', (item: Fields) => ({ ...item, amount: item.amount - 1 })],
  ])('is refused with another %s', async (_, change) => {
    const { answer, placed } = await attempt(change);
    expect(answer.code).toBe('1');
    expect(placed).toHaveLength(0);
  });
});

test('a building site gets what was agreed for it, and never more', async () => {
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
  expect(await order(2)).toMatchObject({ b2bOrderCode: ordered(standin)[0]?.code });
  expect(ordered(standin)).toMatchObject([{ lines: [{ price: line?.price, quantity: 2 }] }]);
  expect(await order(rest + 1)).toMatchObject({
    code: 1,
    msg: expect.stringContaining('超出工程可下单数量'),
  });
  expect((await ask()).detailList[0]).toMatchObject({ amount: rest + 2, buyCount: 2 });
  expect(ordered(standin)).toHaveLength(1);
});
