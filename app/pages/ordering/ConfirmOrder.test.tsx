import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { Standin } from '../../../server/standin';
import { press, type } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { NavigationService } from '../../ComponentLibrary';
import ConfirmOrder from './ConfirmOrder';

const replace = jest.spyOn(NavigationService, 'replace').mockReturnValue();
beforeEach(() => replace.mockClear());

async function open(operateFlag: string | number, params: object, account: string) {
  const goods: object[] = [];
  const before = ({ world, faults }: Standin) => {
    // The warehouses are loaded again before the order is sent.
    if (account === 'fx') faults.add({ on: 'getWarehouseList', refuse: '系统繁忙', times: 1 });
    const candidates = world.products.filter(
      ({ group, unpriced }) => group.id === 204 && !unpriced,
    );
    for (const { id, org, group } of candidates.slice(3, 5))
      goods.push({
        productInfoId: id,
        orgId: org.id,
        materialGroupCode: group.code,
        operateFlag,
      });
  };
  const allParams = { currentGoods: goods, shopKdvCode: 'S700301', ...params };
  const { standin } = await openScreen(ConfirmOrder, { params: allParams, account, before });
  await screen.findByText('提交订单');
  return standin;
}

test("ConfirmOrder: orders a distributor's display samples from the maker, to be sent to the distributor", async () => {
  const distributorOrder = { orderCode: 'C1_9', mdmCode: '888003001', remark: '尽快' };
  const standin = await open('1', distributorOrder, 'agent');
  expect(screen.getByText(/^惠民电器.*仓库$/)).toBeOnTheScreen();
  await press('提交订单');
  await type('请输入密码', 'Pay@2024');
  await press('立即支付');
  await waitFor(() => expect(replace).toHaveBeenCalled());
  const [order] = standin.world.orders;
  const [agent, distributor] = [502, 503].map(
    dealer =>
      standin.world.addresses.find(
        ({ customerId, matklId }) => customerId === dealer && matklId === 204,
      )?.id,
  );
  expect(standin.sent('saveAnotherOrder')[0]?.fields).toMatchObject({
    orderType: '8320',
    orderCode: 'C1_9',
    remark: '尽快',
    trans: '502005',
    address1: `${agent}`,
    address4: `${distributor}`,
    arrivalTimeStr: '',
    products: order?.lines.map(({ productId }) => productId).join(),
    productNumbers: '1,1',
  });
  expect(replace.mock.calls[0]).toMatchObject([
    'OrderSuccess',
    { data: order?.code, orderNavigation: 'OrderList', gobackNavigation: 'PrototypeZone' },
  ]);
});

test('ConfirmOrder: orders from the agent without a pay password', async () => {
  const standin = await open(2, {}, 'fx');
  await press('提交订单');
  await press('确定');
  await waitFor(() => expect(replace).toHaveBeenCalled());
  const [order] = standin.world.orders;
  const sent = standin.sent('submitPurchaseOrder')[0]?.fields.purchaseOrder;
  expect(sent).toMatchObject({ isProtoType: true, deliveryMode: '02', yjStoreCode: 'S700301' });
  expect(sent.warehouseId).toBeTruthy();
  expect(sent.purchaseOrderItem).toMatchObject(
    order?.lines.map(({ price }) => ({ orderedQty: 1, amount: price })) ?? [],
  );
  expect(replace.mock.calls[0]?.[1]).toMatchObject({ orderNavigation: 'ChannelPurchaseOrder' });
});

test('ConfirmOrder: uses the selected warehouse', async () => {
  const standin = await open(2, {}, 'fx');
  const { stores } = standin.world;
  const ownStore = stores.find(({ customerId }) => customerId === 503);
  if (ownStore) stores.push({ ...ownStore, id: 9, name: '二店' });
  fireEvent.press(screen.getByLabelText('入库仓库'));
  await press('二店仓库');
  await press('提交订单');
  await press('确定');
  await waitFor(() => expect(replace).toHaveBeenCalled());
  const sent = standin.sent('submitPurchaseOrder')[0]?.fields.purchaseOrder;
  expect(sent.warehouseId).toBe('9');
});

test('ConfirmOrder: orders at a changed price with its own price policy', async () => {
  const standin = await open(2, {}, 'fx');
  for (const product of standin.world.products) product.price = 1234;
  await press('提交订单');
  await press('确定');
  await press('知道了');
  await press('提交订单');
  await press('确定');
  await waitFor(() => expect(replace).toHaveBeenCalled());
  const sent = standin.sent('submitPurchaseOrder')[0]?.fields.purchaseOrder;
  expect(sent.purchaseOrderItem[0].version).toMatch(/-1234$/);
});
