import { screen } from '@testing-library/react-native';
import { createStandin } from '../../../server/standin';
import { toReceive } from '../../../server/standin/world/purchases';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import PurchaseShopDetail from './PurchaseShopDetail';

/** Worlds that are created within a minute contain the same orders. */
function findExpectedOrder() {
  const [order] = toReceive(createStandin().world, 501);
  const [line] = order?.lines ?? [];
  if (!order || !line) throw new Error('Nothing is on its way');
  return { params: { id: order.id, b2bOrderNumber: order.code }, count: line.quantity };
}

test('PurchaseShopDetail: splits goods over several warehouses, up to the quantity that was sent', async () => {
  const { params, count } = findExpectedOrder();
  const { standin } = await openScreen(PurchaseShopDetail, { params });
  await screen.findByText('入库数量');
  await press('减少');
  await press('+ 继续添加');
  await press('仓库');
  await press('青岛统仓');
  expect(screen.getAllByLabelText('入库数量').map(({ props }) => props.value)).toEqual([
    `${count - 1}`,
    '1',
  ]);
  await press('增加');
  // The entered values are kept after a refusal.
  standin.faults.add({ on: 'purchaseOrderIn', refuse: '仓库盘点中', times: 1 });
  await press('确认入库');
  await press('知道了');
  await press('确认入库');
  await screen.findByText('入库成功');
  const receipt = standin.sent('purchaseOrderIn')[1];
  expect(receipt?.fields.data.purchaseOrderItem).toMatchObject([
    { shippedBqty: count - 1, waitshippedBqty: count },
    { shippedBqty: 1, warehouseId: 'TC3702' },
  ]);
});

test('PurchaseShopDetail: sends nothing again after a lost answer', async () => {
  const { standin } = await openScreen(PurchaseShopDetail, {
    params: findExpectedOrder().params,
    before: ({ faults }) =>
      faults.add({ on: 'purchaseOrderIn', times: 1, lost: 'answer', instead: 502 }),
  });
  await screen.findByText('入库数量');
  await press('减少');
  await press('确认入库');
  await press('知道了');
  await press('确认入库');
  await screen.findByText('查看采购入库');
  expect(standin.sent('purchaseOrderIn')).toHaveLength(1);
});

test('PurchaseShopDetail: ignores a second press after a success', async () => {
  const { params, count } = findExpectedOrder();
  const { standin } = await openScreen(PurchaseShopDetail, { params });
  await screen.findByText('入库数量');
  await press('减少');
  await press('确认入库');
  await screen.findByText('入库成功');
  await press('确认入库');
  const receivedQuantities = standin
    .sent('purchaseOrderIn')
    .map(({ fields }) => fields.data.purchaseOrderItem[0].shippedBqty);
  expect(receivedQuantities).toEqual([count - 1]);
});

test('PurchaseShopDetail: loads warehouses again after a refusal, and requires one', async () => {
  const { params } = findExpectedOrder();
  const { standin } = await openScreen(PurchaseShopDetail, {
    params,
    before: ({ faults }) => faults.add({ on: 'findBaseData', refuse: '系统繁忙' }),
  });
  await screen.findByText('入库数量');
  await press('确认入库');
  await screen.findByText('请选择仓库');
  standin.faults.clear();
  await press('仓库');
  await press('青岛统仓');
  expect(standin.sent('purchaseOrderIn')).toHaveLength(0);
  await press('确认入库');
  await screen.findByText('入库成功');
  const [receipt] = standin.sent('purchaseOrderIn');
  expect(receipt?.fields.data.purchaseOrderItem).toMatchObject([{ warehouseId: 'TC3702' }]);
});
