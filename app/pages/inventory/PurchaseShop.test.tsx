import { screen, waitFor } from '@testing-library/react-native';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import PurchaseShop from './PurchaseShop';

const call = 'purchaseOrderBatchIn';

const shown = { '直配（个人)': '直配到用户', 配送: '送货到仓' };

/** Narrows the list, and waits until no other purchase is in it. */
async function only(way: keyof typeof shown) {
  await press('筛选');
  await press(way);
  await press('确定');
  for (const name of Object.values(shown))
    if (name !== shown[way]) await waitFor(() => expect(!!screen.queryByText(name)).toBe(false));
}

async function takeAllIn() {
  await press('全选');
  await press('批量入库');
}

test('several purchases come in at once, those for end users only among themselves', async () => {
  const { standin } = await openScreen(PurchaseShop);
  await screen.findAllByText('待收货');
  await press('批量入库');
  await screen.findByText('请选择商品');
  await takeAllIn();
  await screen.findByText('直配到用户和非直配到用户的订单不可一起批量入库');
  expect(standin.sent(call)).toHaveLength(0);

  await only('直配（个人)');
  await takeAllIn();
  await press('青岛统仓');
  await press('海岚电器崂山旗舰店');
  await screen.findByText('批量入库成功');
  await only('配送');
  await takeAllIn();
  await press('青岛统仓');
  await screen.findByText('暂无内容哦~');
  const [direct, usual] = standin.sent(call).map(({ fields }) => fields);
  expect(direct).toMatchObject({ warehouseId: 'TC3702', storeCode: expect.stringMatching(/./) });
  expect(usual).toMatchObject({ storeCode: '', purchaseOrderIds: { length: expect.any(Number) } });
  expect(usual?.purchaseOrderIds.length).toBeGreaterThan(1);
});

test('whatever came of it, the list shows what is left to take in', async () => {
  const { standin } = await openScreen(PurchaseShop);
  await screen.findAllByText('待收货');
  await only('配送');
  async function attempt() {
    const before = standin.sent('findPurchaseOrderList').length;
    await takeAllIn();
    await press('青岛统仓');
    return () =>
      waitFor(() => expect(standin.sent('findPurchaseOrderList')).toHaveLength(before + 1));
  }
  standin.faults.add({ on: call, times: 1, refuse: '盘点中，暂不能入库' });
  const again = await attempt();
  await screen.findByText('盘点中，暂不能入库');
  await press('知道了');
  await again();

  standin.faults.add({ on: call, times: 1, lost: 'answer', instead: 502 });
  const lost = await attempt();
  await press('知道了');
  await lost();
  await screen.findByText('暂无内容哦~');
  expect(standin.sent(call)).toHaveLength(2);
});
