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
import MyRushPurchase from './MyRushPurchase';
import PreferentialList from './PreferentialList';
import Procurement from './Procurement';
import PrototypeZone from './PrototypeZone';
import Subscription from './Subscription';
import { PreferentialZone } from './tab/PreferentialZone';

const navigate = jest.spyOn(NavigationService, 'navigate').mockReturnValue();
beforeEach(() => navigate.mockClear());

const quantityInputs = () => screen.findAllByLabelText('数量');

async function enterQuantity(index: number, quantity: number) {
  const inputs = await quantityInputs();
  await act(async () => void fireEvent.changeText(inputs[index] as never, `${quantity}`));
}

/** Params with which a page was opened. */
const paramsOf = (route: string) =>
  navigate.mock.calls.find(([name]) => name === route)?.[1] as Record<string, string>;

test('PreferentialZone: refuses products of several suppliers, and clears the selection after an order', async () => {
  await openScreen(PreferentialZone);
  await enterQuantity(0, 2);
  await enterQuantity(3, 1);
  await press('去结算');
  expect(await screen.findByText('不能选择多个供应商')).toBeOnTheScreen();

  await enterQuantity(3, 0);
  await press('去结算');
  const { type: zone, shopSelected, allBillPrice } = paramsOf('SpecialOrders');
  const [offer, ...others] = JSON.parse(shopSelected ?? '');
  expect([zone, offer.counts, others]).toEqual(['tehui', 2, []]);
  expect(allBillPrice).toBeCloseTo(offer.billPrice * 2);
  expect((await quantityInputs())[0]?.props.value).toBe('0');
});

test('PreferentialZone: orders what is left now when the list was loaded again', async () => {
  const { standin } = await openScreen(PreferentialZone);
  await enterQuantity(0, 2);
  // Meanwhile others have ordered, too.
  Object.assign(standin.world.offers[0]?.lines[0] ?? {}, { agreed: 5 });
  await press('筛选');
  await press('确定');
  await screen.findByText(/^协议数量（5）/);
  await press('去结算');
  const { shopSelected = '' } = paramsOf('SpecialOrders');
  expect(JSON.parse(shopSelected)).toMatchObject([{ count: 5, counts: 2 }]);
});

test("Procurement: a zone's tab shows all its offers, also after a link to a single one", async () => {
  await openScreen(Procurement, { params: { type: 'tehui', reportCode: 'TH0' } });
  await screen.findByText('暂无产品哦~');
  await press('特惠');
  expect(await quantityInputs()).not.toHaveLength(0);
});

test('Procurement: a link to a category shows it again after another was chosen', async () => {
  const { standin } = await openScreen(Procurement, { params: { type: '电视' } });
  const expectCategory = (id: string) =>
    waitFor(() => expect(standin.sent('product/search').at(-1)?.fields.catalogId).toBe(id));
  await expectCategory('205');
  await press('冰箱');
  await expectCategory('201');
  act(() => NavigationService.setParams({ type: '电视' }));
  await expectCategory('205');
});

test('PreferentialList: orders only the selected products that the list shows', async () => {
  const { standin } = await openScreen(PreferentialList);
  await enterQuantity(0, 2);
  await enterQuantity(2, 1);
  await press('立即下单');
  expect(await screen.findByText(/^目前不支持跨供应商/)).toBeOnTheScreen();
  await press('知道了');

  const [washers] = standin.world.offers.filter(({ orgAndGroup }) => orgAndGroup.endsWith('-203'));
  // Meanwhile others have ordered, too.
  Object.assign(washers?.lines[0] ?? {}, { agreed: 5 });
  await type('请输入商品型号/特惠编码', washers?.code ?? '');
  await waitFor(async () => expect((await quantityInputs())[0]?.props.value).toBe('1'));
  expect(screen.getByText(/^共3件/)).toBeOnTheScreen();
  await press('立即下单');
  expect(paramsOf('PreferentialOrder')).toMatchObject({
    ids: `${washers?.lines[0]?.id}`,
    productList: [{ qty: 1, surplusCount: 5, reportCode: washers?.code }],
  });
  expect(await AppStorage.getStore('thCheckList')).toMatchObject([{ buyNum: 2 }, { buyNum: 1 }]);
});

test('PreferentialList: a reset of the filters also shows what is out of stock', async () => {
  const { standin } = await openScreen(PreferentialList);
  await quantityInputs();
  await press('筛选');
  await press('重置');
  await press('确定');
  const isStock = () => standin.sent('queryByProduction').map(({ fields }) => fields.isStock);
  await waitFor(() => expect(isStock()).toEqual(['true', 'false']));
});

test("EngineeringList: selects a site's only product by default", async () => {
  const { standin } = await openScreen(EngineeringList);
  const site = standin.world.projects.find(({ lines }) => lines.length === 1);
  await screen.findByText(/^协议数量20台/);
  await press(/^协议数量20台/);
  await press('立即下单');
  const { mainId, shopSelected } = paramsOf('EngineeringOrder');
  expect(mainId).toBe(site?.id);
  expect(JSON.parse(shopSelected ?? '')).toMatchObject([
    { epInfoDetail: [{ id: site?.lines[0]?.id, counts: 1, minCounts: 1 }] },
  ]);
});

test("PrototypeZone: can't change the store while only the selected samples are shown", async () => {
  await openScreen(PrototypeZone);
  await enterQuantity(1, 1);
  await press('查看已选');
  await press('海岚电器崂山旗舰店');
  expect(await screen.findByText('查看已选状态不能切换门店！')).toBeOnTheScreen();
  await press('立即下单');
  await press('确定');
  expect(paramsOf('ConfirmOrder')).toMatchObject({
    shopKdvCode: 'S700101',
    currentGoods: [{ buyNum: 1 }],
  });
});

test("Activity: doesn't order a snap-up together with other activities", async () => {
  await openScreen(Activity);
  await press('组合抢购');
  expect(await screen.findByText('请选择商品')).toBeOnTheScreen();
  await enterQuantity(0, 3);
  await press('组合抢购');
  expect(
    await screen.findByText('抢购活动“开门红提货季”，不能参与多活动同时下单'),
  ).toBeOnTheScreen();
  await act(async () => void fireEvent.press(screen.getAllByText('去下单')[0] as never));
  expect(paramsOf('MySnapUpOrder')).toMatchObject({ buyNums: '3' });
});

test('Activity: takes the number of sets along to the subscription', async () => {
  await openScreen(Activity, { params: { activityName: '洗衣机套购认购' } });
  await enterQuantity(0, 3);
  await act(async () => void fireEvent.press(screen.getAllByText('马上抢')[0] as never));
  expect(paramsOf('Subscription')).toMatchObject({ buyNum: '3,3' });
});

test('Activity: a combination only offers the products that are available', async () => {
  await openScreen(Activity, {
    params: { activityName: '空调组合认购' },
    before({ world }) {
      const combination = world.activities.find(({ name }) => name === '空调组合认购');
      const [soldOut] = combination?.lines ?? [];
      if (soldOut) soldOut.takenByOthers = soldOut.maxPieces;
    },
  });
  await press(/^选择KFR/);
  for (const index of (await quantityInputs()).keys()) await enterQuantity(index, 2);
  await press('确定');
  expect(screen.getByRole('checkbox')).toBeChecked();
});

test('ConfirmSubscription: deselects the products when the answer is lost', async () => {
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

test('Subscription: deselects the products when the answer is lost', async () => {
  const onOrdered = jest.fn();
  const params = { prdId: 0, buyNum: 2, params: { activityId: 0, propsInfo: { onOrdered } } };
  await openScreen(Subscription, {
    params,
    before({ world, faults }) {
      const { id, lines } = world.activities.find(({ name }) => name === '旺季备货认购') ?? {};
      params.prdId = lines?.[0]?.id ?? 0;
      params.params.activityId = id ?? 0;
      faults.add({ on: 'marketActivity/save.nd', lost: 'answer' });
    },
  });
  await press('确认认购');
  await screen.findByText(/^提交结果未知/);
  expect(onOrdered).toHaveBeenCalledTimes(1);
});

test('MyRushPurchase: a deposit for a package is only paid to an agent after the agreement', async () => {
  await openScreen(MyRushPurchase, {
    account: 'fx',
    before({ world }) {
      const { lines = [] } = world.activities.find(({ name }) => name === '洗衣机套购认购') ?? {};
      const products = lines.slice(0, 2).map(({ id }) => ({ id, quantity: 1 }));
      world.participations = claimProducts(world, 503, products, 502);
    },
  });
  await press('去支付');
  screen.unmount();
  await openScreen(Subscription, { account: 'fx', params: paramsOf('Subscription') });
  await press('确认认购');
  expect(await screen.findByText('请先同意转款到此代理商协议')).toBeOnTheScreen();
});

test("CustomizeProductDetail: doesn't order a variant without a price", async () => {
  const { standin } = await openScreen(CustomizeProductDetail, {
    params: { modelId: 1101 },
    // After a failure, the price is requested again when the user buys.
    before: ({ faults }) => faults.add({ on: 'getPrices', refuse: '价格服务繁忙', times: 1 }),
  });
  await screen.findByText('价格服务繁忙');
  await press('立即购买');
  expect(paramsOf('CustomizeOrderConfirm')).toMatchObject({ productNumbers: 1 });
  navigate.mockClear();
  const [, otherVariant] = screen.getAllByRole('radio');
  for (const product of standin.world.products) product.unpriced = true;
  await act(async () => void fireEvent.press(otherVariant as never));
  await press('立即购买');
  expect(await screen.findByText('没有价格,下单失败')).toBeOnTheScreen();
  expect(navigate).not.toHaveBeenCalled();
});

test('CustomizeProductDetail: orders each variant with its own policy', async () => {
  const { standin } = await openScreen(CustomizeProductDetail, { params: { modelId: 1101 } });
  for (const index of [0, 1, 2, 3]) {
    const values = screen.queryAllByRole('radio');
    await act(async () => void (values[index] && fireEvent.press(values[index])));
    navigate.mockClear();
    await press('立即购买');
    const { productId, versions } = paramsOf('CustomizeOrderConfirm');
    const { policies } = standin.world.products.find(({ id }) => id === Number(productId)) ?? {};
    expect(versions).toBe(policies?.[0]?.id ?? '');
  }
});

test('ConfirmPayPage: shows the quantity of a claim with a single product', async () => {
  const params = { goodsList: [{}] };
  const { standin } = await openScreen(ConfirmPayPage, {
    params,
    before({ world }) {
      const { lines = [] } = world.activities.find(({ name }) => name === '旺季备货认购') ?? {};
      params.goodsList = claimProducts(world, 501, [{ id: lines[0]?.id, quantity: 3 }]);
    },
  });
  expect(await screen.findByText('x3')).toBeOnTheScreen();
  expect(screen.getByText(/^共3件/)).toBeOnTheScreen();

  // If users could leave meanwhile, the payment page would replace another page.
  standin.faults.add({ on: 'unionPay.nd', delay: 300, refuse: '支付繁忙' });
  await press('确认支付');
  expect(screen.getByLabelText('请稍候')).toBeOnTheScreen();
  await screen.findByText('支付繁忙');
});
