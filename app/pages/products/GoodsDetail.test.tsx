import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openScreen } from '../../../test/openScreen';
import { NavigationService } from '../../ComponentLibrary';
import GoodsDetail from './GoodsDetail';

/** Three colours of one model: this one, 30005 and 30006. */
const params = { productId: 30_004, orgId: 1103, orgCode: 'LY30' };
const offered = { id: 300_042, policyPrice: 2069 };

const navigate = jest.spyOn(NavigationService, 'navigate').mockImplementation(() => {});
beforeEach(() => navigate.mockClear());

const rest = () => act(() => new Promise(done => setTimeout(done, 120)));
async function tap(text: string) {
  fireEvent.press((await screen.findAllByText(text)).at(-1) as never);
  await rest();
}
const costs = async (price: string) =>
  expect((await screen.findAllByText(new RegExp(`^¥${price}$`))).length).toBeGreaterThan(0);

test('the colour and the quantity chosen last are what is bought', async () => {
  const { standin } = await openScreen(GoodsDetail, { params });
  // The colour tapped first answers last.
  standin.faults.add({ on: 'showProductInfo/30005', delay: 600 });
  await tap('立即下单');
  await tap('流沙金');
  await tap('星空灰');
  fireEvent.changeText(screen.getByLabelText('数量'), '3');
  await rest();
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
  ['offered', offered, '老品清库直扣[ZC300042]', '300042'],
  ['gone', { id: 7, policyPrice: 1 }, '选择政策', ''],
])('a policy from the cart that is %s is shown as it is sent', async (_, policy, shown, sent) => {
  const { standin } = await openScreen(GoodsDetail, { params: { ...params, policy } });
  expect(await screen.findByText(shown)).toBeTruthy();
  await costs(policy === offered ? '2069.00' : '2103.93');
  await tap('立即下单');
  await tap('确定');
  await waitFor(() => expect(navigate).toHaveBeenCalled());
  expect(standin.sent('addToCartAddBuy')[0]?.fields.policyId).toBe(sent);
});

test.each(['getPrices', 'showProductInfo/30006'])(
  'another colour can be bought when its own %s has come',
  async late => {
    const { standin } = await openScreen(GoodsDetail, { params });
    await costs('2103.93');
    standin.faults.add({ on: late, delay: 300 });
    await tap('立即下单');
    await tap('星空灰');
    expect(screen.queryAllByText(/2103/)).toHaveLength(0);
    await tap('确定');
    expect(standin.sent('addToCartAddBuy')).toHaveLength(0);
    await costs('2103.93');
    await tap('确定');
    expect(standin.sent('addToCartAddBuy')).toHaveLength(1);
  },
);

test('a refusal is told, and the page can be used on', async () => {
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

test('without its price the page is a retry, but it stands without stock and opinions', async () => {
  await openScreen(GoodsDetail, {
    params,
    before({ faults }) {
      faults.add({ on: 'getPrices', refuse: '价格服务繁忙', times: 1 });
      for (const on of ['getStocks', 'evaluate', 'findVideos']) faults.add({ on, lost: 'request' });
    },
  });
  fireEvent.press(await screen.findByText('价格服务繁忙'));
  await costs('2103.93');
  await rest();
  await costs('2103.93');
});

test('what an agent sells at once is ordered from it, also on the product’s own page', async () => {
  const line = { productId: 0, orgId: 0, orgCode: '', activityProductId: 0 };
  const dataDetail = { custId: 501, fwOrgId: 0 };
  await openScreen(GoodsDetail, {
    params: Object.assign(line, { dataDetail }),
    account: 'fx',
    before({ world }) {
      const offer = world.activities.find(({ name }) => name === '开门红提货季')?.lines[0];
      const { id, org } = world.products.find(one => one.id === offer?.productId) ?? {};
      Object.assign(line, { activityProductId: offer?.id, productId: id });
      Object.assign(line, { orgId: org?.id, orgCode: org?.code });
    },
  });
  await tap('去下单');
  await tap('确定');
  await waitFor(() => expect(navigate).toHaveBeenCalled());
  expect(navigate).toHaveBeenCalledWith('FxOrder', expect.objectContaining({ custId: 501 }));
});
