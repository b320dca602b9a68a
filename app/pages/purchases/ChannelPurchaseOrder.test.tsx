import { screen } from '@testing-library/react-native';
import { claimProducts } from '../../../server/standin/world/participations';
import { ordersToApprove } from '../../../server/standin/world/sales';
import { press, scrollDown, type } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import ChannelPurchaseOrder from './ChannelPurchaseOrder';

type Before = NonNullable<Parameters<typeof openScreen>[1]>['before'];

async function open(before?: Before) {
  const { standin } = await openScreen(ChannelPurchaseOrder, { account: 'fx', before });
  await screen.findAllByText('查看详情');
  return standin;
}

/** Opens the list with an order of goods that were claimed in an activity. */
async function openClaimed(before: NonNullable<Before>) {
  const standin = await open(standinBefore => {
    const { world } = standinBefore;
    const [order] = ordersToApprove(world, 502);
    const [line] = order?.lines ?? [];
    const [offer] = world.activities[0]?.lines ?? [];
    const [claim] = claimProducts(world, 503, [{ id: offer?.id, quantity: 2 }]);
    if (!order || !line || !offer || !claim) throw new Error('Nothing was claimed');
    line.productId = offer.productId;
    claim.ordered = 2;
    order.activity = { activityNum: '6001', userActivityCode: claim.code };
    before(standinBefore);
  });
  const order = standin.world.orders.find(({ activity }) => activity);
  return { standin, order, claim: standin.world.participations[0] };
}

test('ChannelPurchaseOrder: returns the claimed goods of a cancelled order to their activity', async () => {
  const { standin, order, claim } = await openClaimed(({ faults }) => {
    faults.add({ on: 'cancelPurchaseOrder', times: 1, refuse: '代理商已审核' });
    faults.add({ on: 'changeTransFlag', times: 1, refuse: '活动繁忙' });
  });
  await press('取消订单');
  await press('确定');
  await screen.findByText('代理商已审核');
  expect(standin.sent('changeTransFlag')).toEqual([]);

  await press('取消订单');
  await press('确定');
  await screen.findByText('订单已取消，但占用的认购数量未退回：活动繁忙');
  await press('重新退回');
  await screen.findByText('取消成功');
  expect(order?.done.cancelled).toBeTruthy();
  expect(claim?.ordered).toBe(0);
  expect(standin.sent('changeTransFlag').at(-1)?.fields).toMatchObject({
    dmsOrderCode: order?.code,
    qtys: '-2',
    productIds: `${order?.lines[0]?.productId}`,
  });
});

test.each([
  // The agent has returned one piece, and another order has two.
  ['only pieces that the agent has not returned', { cancelled: 1, ordered: 3, left: 2 }],
  ['nothing if the claim has no ordered pieces', { cancelled: 0, ordered: 0, left: 0 }],
])(
  'ChannelPurchaseOrder: a cancellation returns %s',
  async (_, { cancelled, ordered, left: remaining }) => {
    const { claim } = await openClaimed(({ world }) => {
      const [line] = ordersToApprove(world, 502)[0]?.lines ?? [];
      if (line) line.cancelled = cancelled;
      Object.assign(world.participations[0] ?? {}, { quantity: 4, ordered });
    });
    await press('取消订单');
    await press('确定');
    await screen.findByText('取消成功');
    expect(claim?.ordered).toBe(remaining);
  },
);

test("ChannelPurchaseOrder: doesn't return claimed goods twice if the first answer was lost", async () => {
  const { standin, claim } = await openClaimed(({ faults }) =>
    faults.add({ on: 'changeTransFlag', times: 1, lost: 'answer', instead: 502 }),
  );
  await press('取消订单');
  await press('确定');
  await press('知道了');
  await screen.findByText('取消成功');
  expect(claim?.ordered).toBe(0);
  expect(standin.sent('changeTransFlag')).toHaveLength(1);
});

test('ChannelPurchaseOrder: signs the power of attorney for orders that are picked up', async () => {
  const standin = await open();
  const lastRequest = () => standin.sent('findDistributorPurchaseOrderList').at(-1)?.fields;
  expect(lastRequest()).toMatchObject({
    terms: {
      documentNum: '',
      ladingItemStatus: '',
      link: '',
      supplierCode: '',
      status: '',
      startDocumentDate: '',
      endDocumentDate: '',
      outBoundStatus: '',
      materialGroupCode: '',
    },
    page: { pageNo: 1, pageSize: 10, sortOrder: 'desc', sortName: 'id' },
  });
  scrollDown();
  await press('去签署自提委托书');
  await screen.findByText('自提');
  expect(lastRequest()?.terms).toEqual({ toSignLading: 'Y', ladingItemStatus: '1' });
  await press('全选');
  await press('批量签署');
  for (const [label, text] of [
    ['提货人姓名', '李惠'],
    ['提货人身份证号', '110101199003077010'],
    ['提货人手机号', '13800000011'],
    ['提货人车牌号', '鲁B12345'],
  ] as const)
    await type(label, text);
  await press('确定');
  await screen.findByText('去授权');
  const [line] =
    standin.world.orders.find(({ deliveryCode, sellerId }) => sellerId && deliveryCode === '01')
      ?.lines ?? [];
  expect(standin.world.ladings).toMatchObject([{ lines: [line?.id] }]);
});
