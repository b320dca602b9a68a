import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openScreen } from '../../../test/openScreen';
import { NavigationService } from '../../ComponentLibrary';
import GoodsDetail from './GoodsDetail';

/** This model has three colours: 30004, 30005 and 30006. */
const params = { productId: 30_004, orgId: 1103, orgCode: 'LY30' };
const offeredPolicy = { id: 300_042, policyPrice: 2069 };

const navigate = jest.spyOn(NavigationService, 'navigate').mockImplementation(() => {});
beforeEach(() => navigate.mockClear());

const wait = () => act(() => new Promise(done => setTimeout(done, 120)));
async function tap(text: string) {
  fireEvent.press((await screen.findAllByText(text)).at(-1) as never);
  await wait();
}
const expectPrice = async (price: string) =>
  expect((await screen.findAllByText(new RegExp(`^¥${price}$`))).length).toBeGreaterThan(0);

test('GoodsDetail: buys the colour and quantity that were chosen last', async () => {
  const { standin } = await openScreen(GoodsDetail, { params });
  // The answer for the first colour arrives last.
  standin.faults.add({ on: 'showProductInfo/30005', delay: 600 });
  await tap('立即下单');
  await tap('流沙金');
  await tap('星空灰');
  fireEvent.changeText(screen.getByLabelText('数量'), '3');
  await wait();
  await tap('确定');
  await waitFor(() => expect(navigate).toHaveBeenCalled());
  expect(standin.sent('addToCartAddBuy').at(-1)?.fields).toMatchObject({
    productId: '30006',
    qty: '3',
    policyId: '',
  });
  expect(navigate).toHaveBeenCalledWith(
    'Orderconfirmation',
    expect.objectContaining({
      orgAndGroup: '1103-204',
      purchaseType: 1,
      cartDTOs: [expect.objectContaining({ productId: 30_006, quantity: 3 })],
    }),
  );
  await act(() => new Promise(done => setTimeout(done, 600)));
  expect(screen.getByText(/星空灰/)).toBeTruthy();
});

test.each([
  ['uses the policy from the cart', offeredPolicy, '老品清库直扣[ZC300042]', '300042'],
  [
    'ignores the policy from the cart when it is no longer offered',
    { id: 7, policyPrice: 1 },
    '选择政策',
    '',
  ],
])('GoodsDetail: %s', async (_, policy, expectedText, expectedPolicyId) => {
  const { standin } = await openScreen(GoodsDetail, { params: { ...params, policy } });
  expect(await screen.findByText(expectedText)).toBeTruthy();
  await expectPrice(policy === offeredPolicy ? '2069.00' : '2103.93');
  await tap('立即下单');
  await tap('确定');
  await waitFor(() => expect(navigate).toHaveBeenCalled());
  expect(standin.sent('addToCartAddBuy')[0]?.fields.policyId).toBe(expectedPolicyId);
});

test.each(['getPrices', 'showProductInfo/30006'])(
  'GoodsDetail: waits for %s before another colour can be bought',
  async endpoint => {
    const { standin } = await openScreen(GoodsDetail, { params });
    await expectPrice('2103.93');
    standin.faults.add({ on: endpoint, delay: 300 });
    await tap('立即下单');
    await tap('星空灰');
    expect(screen.queryAllByText(/2103/)).toHaveLength(0);
    await tap('确定');
    expect(standin.sent('addToCartAddBuy')).toHaveLength(0);
    await expectPrice('2103.93');
    await tap('确定');
    expect(standin.sent('addToCartAddBuy')).toHaveLength(1);
  },
);

test.each(['LY30', 1101])(
  'GoodsDetail: buys from its own supplier when an order names it %s',
  async orgId => {
    const { standin } = await openScreen(GoodsDetail, { params: { productId: 30_004, orgId } });
    await tap('加入购物车');
    await tap('确定');
    expect(standin.sent('addToCartNew')[0]?.fields.orgId).toBe('1103');
  },
);

test("GoodsDetail: shows why a product can't be put into the cart", async () => {
  await openScreen(GoodsDetail, {
    params,
    before: standin => standin.faults.add({ on: 'addToCartNew', refuse: '库存不足' }),
  });
  await tap('加入购物车');
  await tap('确定');
  expect(await screen.findByText('库存不足')).toBeTruthy();
  expect(navigate).not.toHaveBeenCalled();
  expect(screen.getByText('立即下单')).toBeTruthy();
});

test('GoodsDetail: accepts that the cart has already made the product a favourite', async () => {
  const { standin } = await openScreen(GoodsDetail, {
    params,
    before: ({ world }) => world.favourites.clear(),
  });
  await waitFor(() => expect(standin.sent('findOftenProduct')).toHaveLength(1));
  await wait();
  standin.world.favourites.add(`501-${params.productId}`);
  await tap('收藏');
  await screen.findByText('已收藏');
});

test("GoodsDetail: offers a retry if the price can't be loaded, but works without stock and evaluations", async () => {
  await openScreen(GoodsDetail, {
    params,
    before({ faults }) {
      faults.add({ on: 'getPrices', refuse: '价格服务繁忙', times: 1 });
      for (const on of ['getStocks', 'evaluate', 'findVideos']) faults.add({ on, lost: 'request' });
    },
  });
  fireEvent.press(await screen.findByText('价格服务繁忙'));
  await expectPrice('2103.93');
  await wait();
  await expectPrice('2103.93');
});

test("GoodsDetail: orders an agent's snap-up from that agent", async () => {
  const line = { productId: 0, orgId: 0, orgCode: '', activityProductId: 0 };
  const dataDetail = { custId: 501, fwOrgId: 0 };
  const onOrdered = jest.fn();
  await openScreen(GoodsDetail, {
    params: Object.assign(line, { dataDetail, propsInfo: { onOrdered } }),
    account: 'fx',
    before({ world, faults }) {
      faults.add({ on: 'queryMsg', refuse: '系统繁忙' });
      const offer = world.activities.find(({ name }) => name === '开门红提货季')?.lines[0];
      const { id, org } = world.products.find(product => product.id === offer?.productId) ?? {};
      Object.assign(line, { activityProductId: offer?.id, productId: id });
      Object.assign(line, { orgId: org?.id, orgCode: org?.code });
    },
  });
  await tap('去下单');
  await tap('确定');
  await waitFor(() => expect(navigate).toHaveBeenCalled());
  const orderParams = expect.objectContaining({ custId: 501, onOrdered });
  expect(navigate).toHaveBeenCalledWith('FxOrder', orderParams);
});

test("GoodsDetail: uses a subscription's price, and its limits at the time of the claim", async () => {
  const params = { productId: 30_013, orgId: 1102, orgCode: 'LY20', activityProductId: 0 };
  const { standin } = await openScreen(GoodsDetail, {
    params,
    before({ world }) {
      const offer = world.activities.find(({ name }) => name === '旺季备货认购')?.lines[0];
      params.activityProductId = offer?.id ?? 0;
    },
  });
  await expectPrice('2295.12');
  await screen.findByText(/返79.00元，政策后提货价2216.12元/);
  await tap('比价');
  await screen.findByText(/预估盈利率30%/);
  fireEvent.press(screen.getByLabelText('关闭'));
  for (const { lines } of standin.world.activities) for (const line of lines) line.maxPieces = 0;
  await tap('马上抢');
  await tap('确定');
  await screen.findByText('购买数量超过剩余数量');
});
