import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { Standin } from '../../../server/standin';
import { claimProducts } from '../../../server/standin/world/participations';
import { backend, signIn } from '../../../test/backend';
import { press, type } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { MainApiClient as api, ask } from '../../api';
import type { ActivityLine } from '../../api/records/activities';
import { activityOrderPage } from '../../business/order/activity';
import { NavigationService } from '../../ComponentLibrary';
import { isOffline } from '../../platform/network';
import { pickedGoods, withSets } from './activity/lines';
import FxOrder from './FxOrder';
import MySnapUpOrder from './MySnapUpOrder';

jest.mock('../../platform/network', () => ({ isOffline: jest.fn() }));

const replace = jest.spyOn(NavigationService, 'replace').mockReturnValue();
beforeEach(() => {
  replace.mockClear();
  jest.mocked(isOffline).mockReset();
});

const activityOf = ({ world }: Standin, name: string) => {
  const activity = world.activities.find(candidate => candidate.name === name);
  if (!activity) throw new Error(`No activity ${name}`);
  return activity;
};

/** Types the quantity of a line. */
const enter = (line: number, quantity: string) =>
  act(async () => {
    const entry = screen.getAllByLabelText('数量')[line];
    if (entry) fireEvent.changeText(entry, quantity);
  });

async function approve() {
  await press('提交订单');
  await type('请输入密码', 'Pay@2024');
  await press('立即支付');
  await waitFor(() => expect(replace).toHaveBeenCalled());
}

test('pickedGoods, withSets: count packages in sets, and other products in pieces', () => {
  const line = (id: number, more: Partial<ActivityLine>) => ({ id, ...more }) as ActivityLine;
  const quantities = (lines: { quantity: number }[]) => lines.map(({ quantity }) => quantity);
  const packages = pickedGoods([
    line(1, { discountTypeName: '跨品类套购', buyQty: 4, packageNum: 2 }),
    line(2, { buyQty: 0, packageNum: '3' }),
  ]);
  expect([packages.kind, packages.sets, quantities(packages.lines)]).toEqual([
    'package',
    2,
    [4, 6],
  ]);
  expect(quantities(withSets(packages.lines, 3))).toEqual([6, 9]);
  const claimed = pickedGoods([
    line(1, { discountTypeId: 90603, buyCount: 5, buyQty: 1, packageNum: 1 }),
  ]);
  expect(quantities(claimed.lines)).toEqual([5]);
  const plainGoods = pickedGoods([line(1, { discountTypeName: '直降', buyQty: 4, packageNum: 2 })]);
  expect([plainGoods.kind, quantities(plainGoods.lines)]).toEqual(['plain', [4]]);
});

test('MySnapUpOrder: orders each product in the quantity that was selected for it', async () => {
  const params = { prdIds: '', buyNums: '3,1' };
  const { standin } = await openScreen(MySnapUpOrder, {
    params,
    before(standin) {
      const [first, second] = activityOf(standin, '开门红提货季').lines;
      params.prdIds = `${second?.id},${first?.id}`;
    },
  });
  await screen.findByText('提交订单');
  await approve();
  const [first, second] = activityOf(standin, '开门红提货季').lines;
  const [order] = standin.world.orders;
  const pieces = (productId?: number) =>
    order?.lines.find(line => line.productId === productId)?.quantity;
  expect([pieces(first?.productId), pieces(second?.productId)]).toEqual([1, 3]);
});

test('MySnapUpOrder: checks the ratio of a combination, and sends all of its lines', async () => {
  const params = { prdIds: '', buyNums: '0,0,0' };
  const { standin } = await openScreen(MySnapUpOrder, {
    params,
    before(standin) {
      params.prdIds = activityOf(standin, '空调组合购')
        .lines.map(({ id }) => id)
        .join();
    },
  });
  await screen.findByText('提交订单');
  await press('提交订单');
  expect(await screen.findByText('该组合活动的挂机和柜机的数量要满足1:2的比例')).toBeOnTheScreen();
  await enter(0, '2');
  await enter(2, '4');
  await approve();
  expect(standin.sent('marketActivity/saveOrder')[0]?.fields).toMatchObject({
    ...params,
    buyNums: '2,0,4',
    orderCode: '',
  });
  expect(standin.world.orders[0]?.lines.map(({ quantity }) => quantity)).toEqual([2, 4]);
  expect(replace.mock.calls[0]?.[1]).toMatchObject({ gobackNavigation: 'Activity' });
});

test('MySnapUpOrder: orders no more than was claimed', async () => {
  const params = { userActId: 0 };
  const { standin } = await openScreen(MySnapUpOrder, {
    params,
    before(standin) {
      const [line] = activityOf(standin, '开门红提货季').lines;
      const [claim] = claimProducts(standin.world, 501, [{ id: line?.id, quantity: 5 }]);
      params.userActId = claim?.id ?? 0;
    },
  });
  await screen.findByText('提交订单');
  await enter(0, '9');
  expect(screen.getByLabelText('数量').props.value).toBe('5');
  await enter(0, '3');
  await approve();
  expect(standin.sent('actToOrder.nd')[0]?.fields).toMatchObject({
    userActId: `${params.userActId}`,
    qty: '3',
  });
  expect(standin.world.participations[0]).toMatchObject({ quantity: 5, ordered: 3 });
  expect(standin.sent('marketActivity/settlement')).toHaveLength(0);
});

test('MySnapUpOrder: checks no ratio if all remaining pieces of a claimed combination are ordered', async () => {
  const params = { userActId: '' };
  const { standin } = await openScreen(MySnapUpOrder, {
    params,
    before({ world }) {
      const claims = world.participations.filter(({ ordered, paid }) => ordered === 1 && paid);
      for (const [index, claim] of claims.entries()) claim.ordered = claim.quantity - (index % 2);
      params.userActId = claims.map(({ id }) => id).join();
    },
  });
  await screen.findByText('提交订单');
  await enter(3, '0');
  await press('提交订单');
  expect(await screen.findByText(/的数量的起订量分别为1和2$/)).toBeOnTheScreen();
  await enter(3, '1');
  await approve();
  expect(standin.world.orders[0]?.lines.map(({ quantity }) => quantity)).toEqual([1, 1]);
});

test("MySnapUpOrder: loads the data of the selected organisation, and keeps the end user's address", async () => {
  const organisations = ['海岳', '云岳'].map(name => ({ code: name, name }));
  const params = { prdIds: '', buyNums: '2,2,2', params: { orgDict: { 1103: organisations } } };
  const { standin } = await openScreen(MySnapUpOrder, {
    params,
    before(standin) {
      params.prdIds = activityOf(standin, '空调组合购')
        .lines.map(({ id }) => id)
        .join(',');
    },
  });
  await press('直配到用户');
  await press('收货地区');
  for (const region of ['山东省', '青岛市', '崂山区', '中韩街道']) await press(region);
  await type('详细地址', '云岭路18号');
  await enter(0, '3');
  await press('使用返利');
  const rebates = () => standin.sent('agentDirectDealerReturnPolicy');
  await waitFor(() => expect(rebates()).toHaveLength(3));
  await press('销售组织');
  await press('云岳');
  await waitFor(() => expect(rebates()).toHaveLength(6));
  expect(standin.sent('marketActivity/settlement').at(-1)?.fields).toMatchObject({ orgId: '云岳' });
  await press('直配到用户');
  expect(screen.getByText('山东省 青岛市 崂山区 中韩街道')).toBeOnTheScreen();
  expect(screen.getByLabelText('详细地址').props.value).toBe('云岭路18号');
  expect(screen.getByLabelText('使用返利')).not.toBeChecked();
  expect(screen.getAllByLabelText('数量')[0]?.props.value).toBe('2');
});

test('MySnapUpOrder: keeps the selected delivery day when the quantity changes', async () => {
  const params = { prdIds: '', buyNums: '1,0,2' };
  const { standin } = await openScreen(MySnapUpOrder, {
    params,
    before(standin) {
      params.prdIds = activityOf(standin, '空调组合购')
        .lines.map(({ id }) => id)
        .join();
    },
  });
  await press('直配到用户');
  await press('收货地区');
  for (const region of ['山东省', '青岛市', '崂山区', '中韩街道']) await press(region);
  await press(/^\d\d月\d\d日\[/);
  const [, , third] = screen.getAllByText(/^\d\d月\d\d日\[周.\]$/);
  const day = `${[third?.props.children].flat().join('')}`;
  await press(day);
  await press('09:00-20:30');
  const row = `${day}09:00-20:30`;
  expect(screen.getByText(row)).toBeOnTheScreen();
  await enter(0, '2');
  await waitFor(() => expect(standin.sent('findMoneyBuyBegin')).toHaveLength(2));
  expect(await screen.findByText(row)).toBeOnTheScreen();
  // Another delivery method has its own days.
  await press('送装一体');
  expect(screen.queryByText(row)).not.toBeOnTheScreen();
});

/** The params for two packages that a distributor buys directly. */
async function directPurchaseParams() {
  const standin = backend();
  await signIn(standin, 'fx');
  const { lines } = activityOf(standin, '冰箱焕新套购');
  const content = await ask(api.marketActivity_settlementnd_POST, {
    prdIds: lines.map(({ id }) => id).join(),
    buyNums: '2,4',
  });
  return activityOrderPage(content, { kdvCode: 'V8003001', custId: 502 }).params;
}

test('FxOrder: cancels the claim of a refused order, and claims an accepted order once', async () => {
  const { standin } = await openScreen(FxOrder, {
    params: await directPurchaseParams(),
    account: 'fx',
  });
  await screen.findByText('提交订单');
  const { world, faults } = standin;
  const claimCount = world.participations.length;
  faults.add({ on: 'submitBatchPurchaseOrder', refuse: '代理商库存不足', times: 1 });
  const order = async () => {
    await press('提交订单');
    await press('确定');
  };
  await order();
  expect(await screen.findByText('代理商库存不足')).toBeOnTheScreen();
  await waitFor(() => expect(world.participations).toHaveLength(claimCount));

  // The order counts even if its answer is lost, the network is still away, and it can't be recorded in its claim.
  faults.add(
    { on: 'submitBatchPurchaseOrder', lost: 'answer', times: 1 },
    { on: 'findDistributorPurchaseOrderList', lost: 'request', times: 1 },
    { on: 'changeTransFlag', refuse: '系统繁忙', times: 1 },
  );
  await order();
  await press('重试');
  expect(await screen.findByText(/^订单已提交/)).toBeOnTheScreen();
  await press('知道了');
  const [placedOrder] = world.orders;
  const pieces = placedOrder?.lines.map(({ quantity }) => quantity);
  expect([pieces, placedOrder?.sellerId, world.participations.length]).toEqual([
    [2, 4],
    502,
    claimCount + 2,
  ]);
  const sent = standin.sent('submitBatchPurchaseOrder').at(-1)?.fields.purchaseOrder;
  expect(sent).toMatchObject({ userActivityCode: world.participations[0]?.code });
  expect(sent.purchaseOrderItem).toMatchObject([
    { packageNum: 2, packageRateNum: 1 },
    { packageNum: 2, packageRateNum: 2 },
  ]);
  expect(replace.mock.calls[0]).toMatchObject(['OrderSuccess', { data: placedOrder?.code }]);
});

test("FxOrder: can't be sent again if the network was lost between claim and order", async () => {
  const { standin } = await openScreen(FxOrder, {
    params: await directPurchaseParams(),
    account: 'fx',
  });
  await screen.findByText('提交订单');
  const claims = () => standin.sent('marketActivity/saveMany');
  jest.mocked(isOffline).mockImplementation(() => claims().length > 0);
  standin.faults.add({ on: 'submitBatchPurchaseOrder', lost: 'request' });
  await press('提交订单');
  await press('确定');
  expect(await screen.findByText(/^提交结果未知/)).toBeOnTheScreen();
});

test("FxOrder: orders only the pieces of a claim that colleagues haven't ordered yet", async () => {
  const standin = backend();
  await signIn(standin, 'fx');
  const claimOf = ({ world }: Standin) =>
    world.participations.find(({ customerId, paid }) => customerId === 503 && paid);
  const { id: userActId, code } = claimOf(standin) ?? {};
  const content = await ask(api.marketActivity_actToOrderInitnd_POST, { userActId });
  const { standin: screenStandin } = await openScreen(FxOrder, {
    params: activityOrderPage(content, { kdvCode: 'V8003001', code }).params,
    account: 'fx',
  });
  await screen.findByText('提交订单');
  const claim = claimOf(screenStandin);
  const order = async () => {
    await press('提交订单');
    await press('确定');
  };
  if (claim) claim.ordered = 1;
  await order();
  await press('知道了');
  expect(screen.getByLabelText('数量').props.value).toBe('1');
  if (claim) claim.ordered = 2;
  // The claim is ordered only once, even if it can't be loaded again.
  screenStandin.faults.add({ on: 'actToOrderInit', refuse: '系统繁忙', times: 1 });
  await order();
  expect(await screen.findByText('超出可转单数量')).toBeOnTheScreen();
  await order();
  expect(await screen.findByText(/^商品已失效或已下单/)).toBeOnTheScreen();
  expect(replace).not.toHaveBeenCalled();
});

test.each([
  ['answer', 'finds the order, and records it in its claim', 1],
  ['request', 'ignores earlier orders of the same claim', 0],
] as const)('FxOrder: after a lost %s, %s', async (lost, _, ordered) => {
  const standin = backend();
  await signIn(standin, 'fx');
  const claimOf = ({ world }: Standin) =>
    world.participations.find(({ customerId, paid }) => customerId === 503 && paid);
  const { id: userActId, code } = claimOf(standin) ?? {};
  const content = await ask(api.marketActivity_actToOrderInitnd_POST, { userActId });
  const { standin: screenStandin } = await openScreen(FxOrder, {
    params: activityOrderPage(content, { kdvCode: 'V8003001', code }).params,
    account: 'fx',
    before({ world, faults }) {
      const earlier = world.orders.find(({ customerId }) => customerId === 503);
      if (earlier) earlier.activity = { userActivityCode: code };
      faults.add({ on: 'submitBatchPurchaseOrder', lost, times: 1 });
    },
  });
  const orderCount = screenStandin.world.orders.length;
  await screen.findByText('提交订单');
  await enter(0, '1');
  await press('提交订单');
  await press('确定');
  if (ordered) await waitFor(() => expect(replace).toHaveBeenCalled());
  else await screen.findByText(/^提交结果未知/);
  const shownCodes = replace.mock.calls.map(([, params]) => params?.data);
  expect(shownCodes).toEqual(screenStandin.world.orders.slice(0, ordered).map(order => order.code));
  expect([screenStandin.world.orders.length, claimOf(screenStandin)?.ordered]).toEqual([
    orderCount + ordered,
    ordered,
  ]);
});
