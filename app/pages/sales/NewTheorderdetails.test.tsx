import { fireEvent, screen } from '@testing-library/react-native';
import type { Fault } from '../../../server/standin/faults';
import { claimProducts } from '../../../server/standin/world/participations';
import { stageOf } from '../../../server/standin/world/progress';
import { ordersToApprove } from '../../../server/standin/world/sales';
import { freeOf, warehousesOf } from '../../../server/standin/world/stock';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { NavigationService } from '../../core/NavigationService';
import NewTheorderdetails from './NewTheorderdetails';

type Before = NonNullable<NonNullable<Parameters<typeof openScreen>[1]>['before']>;

/** Opens a distributor's order of two pieces, which are in the shared warehouse. */
async function open(before?: Before) {
  const params: { id?: number } = {};
  const { standin } = await openScreen(NewTheorderdetails, {
    account: 'agent',
    params,
    before(standin) {
      const [order] = ordersToApprove(standin.world, 502);
      params.id = order?.id;
      before?.(standin);
    },
  });
  await screen.findByText('审核通过');
  const order = standin.world.orders.find(({ id }) => id === params.id);
  if (!order) throw new Error('There is no order to review');
  return { standin, order };
}

const enterQuantity = (quantity: string) => {
  const field = screen.getByLabelText('出库数量');
  fireEvent.changeText(field, quantity);
  fireEvent(field, 'blur');
};

test('NewTheorderdetails: asks before it approves only a part of an order', async () => {
  const { standin, order } = await open(({ faults }) =>
    faults.add({ on: 'examPurchaseOrder', times: 1, refuse: '系统繁忙' }),
  );
  await press('审核通过');
  await screen.findByText('合计出库数要大于0');
  await press('共享仓快速满足');
  enterQuantity('3');
  await press('审核通过');
  await screen.findByText('明细中出库数量不可超过下单数量');
  enterQuantity('1');
  await press('审核通过');
  await screen.findByText(/出库数量小于分销商下单数量,未满足的部分将作废/);
  await press('确定');
  await screen.findByText('系统繁忙');
  await press('知道了');
  await press('审核通过');
  await press('确定');
  await screen.findByText('待发货');
  expect(screen.queryByText('审核通过')).not.toBeOnTheScreen();
  expect(order.lines).toMatchObject([{ quantity: 2, cancelled: 1 }]);
  expect(standin.sent('examPurchaseOrder')[0]?.fields).toMatchObject({
    account: 'V8002001',
    salesOrderId: order.id,
    orderItem: [{ backnowledgedQty: 1, wmrOutWarehouse: 'TC3702', invStatus: '10' }],
  });
});

test('NewTheorderdetails: takes goods from another warehouse if a colleague has used up the stock', async () => {
  const { standin, order } = await open();
  const { world } = standin;
  await press('共享仓快速满足');
  const [line] = order.lines;
  const sharedStock = world.stock.find(
    ({ customerId, productId }) => customerId === 502 && productId === line?.productId,
  );
  const ownWarehouse = warehousesOf(world, 502).find(
    ({ code }) => code !== sharedStock?.wmrWarehouse,
  );
  if (!sharedStock || !ownWarehouse) throw new Error('The agent has no stock');
  sharedStock.totalBig -= freeOf(world, sharedStock) - 1;
  world.stock.push({
    ...sharedStock,
    id: world.nextId(),
    wmrWarehouse: ownWarehouse.code,
    totalBig: 5,
  });
  await press('审核通过');
  await press('确定');
  await screen.findByText(/库存不足/);
  await press('知道了');
  await screen.findByText('共享仓：1');
  await screen.findByText('可用：1');
  await press('自有仓快速满足');
  await press('审核通过');
  await press('确定');
  await screen.findByText('待发货');
  expect(standin.sent('examPurchaseOrder')[1]?.fields.orderItem).toMatchObject([
    { backnowledgedQty: 1, wmrOutWarehouse: sharedStock.wmrWarehouse },
    { backnowledgedQty: 1, wmrOutWarehouse: ownWarehouse.code },
  ]);
});

test('NewTheorderdetails: delivers to end users only from the shared warehouse', async () => {
  await open(({ world }) => {
    const [order] = ordersToApprove(world, 502);
    if (order) order.deliveryCode = '04';
  });
  await press('自有仓快速满足');
  await screen.findByText('直配订单请从共享仓发货');
  expect(screen.queryByLabelText('出库数量')).not.toBeOnTheScreen();
});

/** Opens an order of goods that the distributor has claimed in an activity. */
const openClaimed = (...faults: Fault[]) =>
  open(standin => {
    const { world } = standin;
    const [order] = ordersToApprove(world, 502);
    const [offer] = world.activities[0]?.lines ?? [];
    const [claim] = claimProducts(world, 503, [{ id: offer?.id, quantity: 2 }]);
    if (!order?.lines[0] || !offer || !claim) throw new Error('Nothing was claimed');
    order.lines[0].productId = offer.productId;
    claim.ordered = 2;
    order.activity = { activityName: '开门红', userActivityCode: claim.code };
    standin.faults.add(...faults);
  });

test('NewTheorderdetails: returns claimed goods to their activity after a rejection', async () => {
  const navigate = jest.spyOn(NavigationService, 'navigate').mockImplementation(() => {});
  const { standin, order } = await openClaimed(
    // Without an answer, only the order's status shows that it was rejected.
    { on: 'rejectPurchaseOrder', times: 1, lost: 'answer' },
    { on: 'changeTransFlag', times: 1, refuse: '活动繁忙' },
  );
  // The network is still away.
  standin.faults.add({ on: 'findSalesOrderDetail', times: 1, lost: 'request' });
  await press('驳回');
  await press('确定');
  await press('重试');
  await screen.findByText('订单已驳回，但占用的认购数量未退回：活动繁忙');
  await press('重新退回');
  await screen.findByText('审核驳回成功');
  expect(navigate).toHaveBeenCalledWith('Orderreview');
  expect(standin.sent('rejectPurchaseOrder')).toHaveLength(1);
  expect(order.done.rejected).toBeTruthy();
  expect(standin.world.participations[0]?.ordered).toBe(0);
});

test("NewTheorderdetails: doesn't return claimed goods of an order that was cancelled meanwhile", async () => {
  const { standin, order } = await openClaimed({
    on: 'rejectPurchaseOrder',
    times: 1,
    lost: 'request',
  });
  order.done.cancelled = '2024-03-01 10:00:00';
  await press('驳回');
  await press('确定');
  await press('知道了');
  await screen.findByText('已取消');
  expect(standin.sent('changeTransFlag')).toEqual([]);
});

test("NewTheorderdetails: can't review an order that is already on its way", async () => {
  const params: { id?: number } = {};
  await openScreen(NewTheorderdetails, {
    account: 'agent',
    params,
    before({ world }) {
      params.id = world.orders.find(
        order => order.sellerId === 502 && order.customerId && stageOf(world, order) === 'shipped',
      )?.id;
    },
  });
  await screen.findByText('配送中');
  expect(screen.queryByText('审核通过')).not.toBeOnTheScreen();
});
