import { screen, waitFor } from '@testing-library/react-native';
import { toReceive } from '../../../server/standin/world/purchases';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { NavigationService } from '../../core/NavigationService';
import PurchaseShop from './PurchaseShop';

const operation = 'purchaseOrderBatchIn';

const shownMethods = { '直配（个人)': '直配到用户', 配送: '送货到仓' };

/** Filters the list by delivery method, and waits until all other purchases have disappeared. */
async function filterBy(method: keyof typeof shownMethods) {
  await press('筛选');
  await press(method);
  await press('确定');
  for (const name of Object.values(shownMethods))
    if (name !== shownMethods[method])
      await waitFor(() => expect(!!screen.queryByText(name)).toBe(false));
}

async function receiveAll() {
  await press('全选');
  await press('批量入库');
}

test('PurchaseShop: refuses to receive direct deliveries together with other purchases', async () => {
  const { standin } = await openScreen(PurchaseShop);
  await screen.findAllByText('待收货');
  await press('批量入库');
  await screen.findByText('请选择商品');
  await receiveAll();
  await screen.findByText('直配到用户和非直配到用户的订单不可一起批量入库');
  expect(standin.sent(operation)).toHaveLength(0);

  await filterBy('直配（个人)');
  await receiveAll();
  await press('青岛统仓');
  await press('海岚电器崂山旗舰店');
  await screen.findByText('批量入库成功');
  await filterBy('配送');
  await receiveAll();
  await press('青岛统仓');
  await screen.findByText('暂无内容哦~');
  const [toUser, toWarehouse] = standin.sent(operation).map(({ fields }) => fields);
  expect(toUser).toMatchObject({ warehouseId: 'TC3702', storeCode: expect.stringMatching(/./) });
  expect(toWarehouse).toMatchObject({
    storeCode: '',
    purchaseOrderIds: { length: expect.any(Number) },
  });
  expect(toWarehouse?.purchaseOrderIds.length).toBeGreaterThan(1);
});

test('PurchaseShop: loads the list again after a refusal or a lost answer', async () => {
  const { standin } = await openScreen(PurchaseShop);
  await screen.findAllByText('待收货');
  await filterBy('配送');
  async function receiveInWarehouse() {
    const countBefore = standin.sent('findPurchaseOrderList').length;
    await receiveAll();
    await press('青岛统仓');
    return () =>
      waitFor(() => expect(standin.sent('findPurchaseOrderList')).toHaveLength(countBefore + 1));
  }
  standin.faults.add({ on: operation, times: 1, refuse: '盘点中，暂不能入库' });
  const waitForReload = await receiveInWarehouse();
  await screen.findByText('盘点中，暂不能入库');
  await press('知道了');
  await waitForReload();

  standin.faults.add({ on: operation, times: 1, lost: 'answer', instead: 502 });
  const waitForSecondReload = await receiveInWarehouse();
  await press('知道了');
  await waitForSecondReload();
  await screen.findByText('暂无内容哦~');
  expect(standin.sent(operation)).toHaveLength(2);
});

test("PurchaseShop: shows the delivery of goods from an agent's own stock", async () => {
  const opened = jest.spyOn(NavigationService, 'navigate').mockImplementation(() => {});
  const { standin } = await openScreen(PurchaseShop, { account: 'fx' });
  await press('发货进度');
  const { id } = toReceive(standin.world, 503).at(-1) ?? {};
  expect(opened).toHaveBeenCalledWith('Channel', { id });
});
