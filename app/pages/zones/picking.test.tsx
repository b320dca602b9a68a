import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { claimProducts } from '../../../server/standin/world/participations';
import { press, type } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { NavigationService } from '../../ComponentLibrary';
import { AppStorage } from '../../core/AppStorage';
import Activity from './Activity';
import ConfirmPayPage from './ConfirmPayPage';
import ConfirmSubscription from './ConfirmSubscription';
import CustomizeProductDetail from './CustomizeProductDetail';
import EngineeringList from './EngineeringList';
import PreferentialList from './PreferentialList';
import PrototypeZone from './PrototypeZone';
import { PreferentialZone } from './tab/PreferentialZone';

const navigate = jest.spyOn(NavigationService, 'navigate').mockReturnValue();
beforeEach(() => navigate.mockClear());

const entries = () => screen.findAllByLabelText('数量');

/** Types how many are wanted of the row at this place. */
async function want(place: number, quantity: number) {
  const all = await entries();
  await act(async () => void fireEvent.changeText(all[place] as never, `${quantity}`));
}

/** What the page on which it goes on was opened with. */
const handed = (route: string) =>
  navigate.mock.calls.find(([name]) => name === route)?.[1] as Record<string, string>;

test('an order from the purchase tab holds one material group, and empties what was picked', async () => {
  await openScreen(PreferentialZone);
  await want(0, 2);
  await want(3, 1);
  await press('去结算');
  expect(await screen.findByText('不能选择多个供应商')).toBeOnTheScreen();

  await want(3, 0);
  await press('去结算');
  const { type: zone, shopSelected, allBillPrice } = handed('SpecialOrders');
  const [offer, ...others] = JSON.parse(shopSelected ?? '');
  expect([zone, offer.counts, others]).toEqual(['tehui', 2, []]);
  expect(allBillPrice).toBeCloseTo(offer.billPrice * 2);
  expect((await entries())[0]?.props.value).toBe('0');
});

test('graded machines stay picked while others are looked for; those in sight are ordered', async () => {
  const { standin } = await openScreen(PreferentialList);
  await want(0, 2);
  await want(2, 1);
  await press('立即下单');
  expect(await screen.findByText(/^目前不支持跨供应商/)).toBeOnTheScreen();
  await press('知道了');

  const [washers] = standin.world.offers.filter(({ orgAndGroup }) => orgAndGroup.endsWith('-203'));
  await type('请输入商品型号/特惠编码', washers?.code ?? '');
  await waitFor(async () => expect((await entries())[0]?.props.value).toBe('1'));
  expect(screen.getByText(/^共3件/)).toBeOnTheScreen();
  await press('立即下单');
  expect(handed('PreferentialOrder')).toMatchObject({
    ids: `${washers?.lines[0]?.id}`,
    productList: [{ qty: 1, surplusCount: 20, reportCode: washers?.code }],
  });
  expect(await AppStorage.getStore('thCheckList')).toMatchObject([{ buyNum: 2 }, { buyNum: 1 }]);
});

test('where a site needs one product, that is picked already', async () => {
  const { standin } = await openScreen(EngineeringList);
  const site = standin.world.projects.find(({ lines }) => lines.length === 1);
  await screen.findByText(/^协议数量20台/);
  await press(/^协议数量20台/);
  await press('立即下单');
  const { mainId, shopSelected } = handed('EngineeringOrder');
  expect(mainId).toBe(site?.id);
  expect(JSON.parse(shopSelected ?? '')).toMatchObject([
    { epInfoDetail: [{ id: site?.lines[0]?.id, counts: 1, minCounts: 1 }] },
  ]);
});

test('while the picked samples are looked at, they are those of one store', async () => {
  await openScreen(PrototypeZone);
  await want(1, 1);
  await press('查看已选');
  await press('海岚电器崂山旗舰店');
  expect(await screen.findByText('查看已选状态不能切换门店！')).toBeOnTheScreen();
  await press('立即下单');
  await press('确定');
  expect(handed('ConfirmOrder')).toMatchObject({
    shopKdvCode: 'S700101',
    currentGoods: [{ buyNum: 1 }],
  });
});

test('what is ordered at once can’t be secured with the rest', async () => {
  await openScreen(Activity);
  await press('组合抢购');
  expect(await screen.findByText('请选择商品')).toBeOnTheScreen();
  await want(0, 3);
  await press('组合抢购');
  expect(
    await screen.findByText('抢购活动“开门红提货季”，不能参与多活动同时下单'),
  ).toBeOnTheScreen();
  await act(async () => void fireEvent.press(screen.getAllByText('去下单')[0] as never));
  expect(handed('MySnapUpOrder')).toMatchObject({ buyNums: '3' });
});

test('what may have been secured, though its answer was lost, is no longer picked', async () => {
  const params = { goodsList: [{}], onOrdered: jest.fn() };
  let model = '';
  const { standin } = await openScreen(ConfirmSubscription, {
    params,
    before({ world, faults }) {
      const { id, lines = [] } = world.activities.find(({ name }) => name === '旺季备货认购') ?? {};
      const orgDict = { 1102: [{ code: 1102, name: '澜岳洗衣机销售公司' }] };
      params.goodsList = [{ id, orgDict, list: [{ id: lines[0]?.id, buyNum: 2 }] }];
      model = world.products.find(product => product.id === lines[0]?.productId)?.model ?? '';
      faults.add({ on: 'unionSave.nd', refuse: '系统繁忙', times: 1 });
    },
  });
  expect(await screen.findByText(model)).toBeOnTheScreen();
  await press('确认认购');
  await screen.findByText('系统繁忙');
  expect(params.onOrdered).not.toHaveBeenCalled();
  standin.faults.add({ on: 'unionSave.nd', lost: 'answer', times: 1 });
  await press('确认认购');
  await screen.findByText(/^提交结果未知/);
  expect(params.onOrdered).toHaveBeenCalledTimes(1);
});

test('a variant without a price can be looked at, but not ordered', async () => {
  const { standin } = await openScreen(CustomizeProductDetail, {
    params: { modelId: 1101 },
    // A price that could not be had is no missing one: it is asked for again.
    before: ({ faults }) => faults.add({ on: 'getPrices', refuse: '价格服务繁忙', times: 1 }),
  });
  await screen.findByText('价格服务繁忙');
  await press('立即购买');
  expect(handed('CustomizeOrderConfirm')).toMatchObject({ productNumbers: 1 });
  navigate.mockClear();
  const [, other] = screen.getAllByRole('radio');
  for (const product of standin.world.products) product.unpriced = true;
  await act(async () => void fireEvent.press(other as never));
  await press('立即购买');
  expect(await screen.findByText('没有价格,下单失败')).toBeOnTheScreen();
  expect(navigate).not.toHaveBeenCalled();
});

test('each variant is ordered under a policy of its own', async () => {
  const { standin } = await openScreen(CustomizeProductDetail, { params: { modelId: 1101 } });
  for (const at of [0, 1, 2, 3]) {
    const values = screen.queryAllByRole('radio');
    await act(async () => void (values[at] && fireEvent.press(values[at])));
    navigate.mockClear();
    await press('立即购买');
    const { productId, versions } = handed('CustomizeOrderConfirm');
    const { policies } = standin.world.products.find(({ id }) => id === Number(productId)) ?? {};
    expect(versions).toBe(policies?.[0]?.id ?? '');
  }
});

test('a claim to be paid is told by its lines, also where there is only one', async () => {
  const params = { goodsList: [{}] };
  await openScreen(ConfirmPayPage, {
    params,
    before({ world }) {
      const { lines = [] } = world.activities.find(({ name }) => name === '旺季备货认购') ?? {};
      params.goodsList = claimProducts(world, 501, [{ id: lines[0]?.id, quantity: 3 }]);
    },
  });
  expect(await screen.findByText('x3')).toBeOnTheScreen();
  expect(screen.getByText(/^共3件/)).toBeOnTheScreen();
});
