import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { press, type } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { NavigationService } from '../../ComponentLibrary';
import AgainOrder from './AgainOrder';
import CustomizeOrderConfirm from './CustomizeOrderConfirm';
import DirectBuyConfirm from './DirectBuyConfirm';

const replace = jest.spyOn(NavigationService, 'replace').mockImplementation(() => {});
beforeEach(() => replace.mockClear());

async function approve() {
  await type('请输入密码', 'Pay@2024');
  await press(/^(立即支付|确认提交)$/);
  await waitFor(() => expect(replace).toHaveBeenCalled());
}

test("AgainOrder: repeats an order for a distributor, with the distributor's contact", async () => {
  const params = { id: 0 };
  const { standin } = await openScreen(AgainOrder, {
    params,
    account: 'agent',
    before: ({ world, faults }) => {
      // The contact at the distributor's address isn't needed yet.
      faults.add({ on: 'changeCustomerAddress', refuse: '系统繁忙', times: 1 });
      const earlier = world.orders.find(
        ({ customerId, sellerId }) => customerId === 502 && !sellerId,
      );
      params.id = earlier?.id ?? 0;
      const distributorAddresses = world.addresses.filter(({ customerId }) => customerId === 503);
      for (const address of distributorAddresses) address.contactPerson = '李惠';
    },
  });
  await screen.findByText('提交订单');
  expect(screen.getByLabelText('联系人').props.value).toBe('马库管');
  await press('直配到分销商');
  await press('分销商');
  await press('胶州惠民电器商行');
  await waitFor(() => expect(screen.getByLabelText('联系人').props.value).toBe('李惠'));
  await press('提交订单');
  await approve();
  const [order] = standin.world.orders;
  expect(order).toMatchObject({ deliveryCode: '05', contact: '李惠' });
  expect(standin.sent('saveAnotherOrder')[0]?.fields).toMatchObject({
    trans: '502005',
    address7: '503',
    address3: '',
    town: '',
    salesShopInfoId: '',
    productNumbers: `${order?.lines.reduce((sum, { quantity }) => sum + quantity, 0)}`,
  });
  const [route, resultParams] = replace.mock.calls[0] ?? [];
  expect([route, resultParams]).toMatchObject(['CommitResult', { orderCode: order?.code }]);
});

test('AgainOrder: keeps the other products if one is gone', async () => {
  const params = { id: 0 };
  const { standin } = await openScreen(AgainOrder, {
    params,
    account: 'agent',
    before: ({ world }) => {
      const earlier = world.orders.find(({ customerId, lines }) => customerId === 502 && lines[1]);
      params.id = earlier?.id ?? 0;
    },
  });
  await screen.findByText('提交订单');
  const { orders, products } = standin.world;
  const { lines = [] } = orders.find(({ id }) => id === params.id) ?? {};
  const models = lines.map(line => `${products.find(({ id }) => id === line.productId)?.model}`);
  lines.shift();
  await press('提交订单');
  await type('请输入密码', 'Pay@2024');
  await press('立即支付');
  await press('知道了');
  const shownModels = models.filter(model => screen.queryByText(model, { exact: false }));
  expect(shownModels).toEqual(models.slice(1));
});

test('DirectBuyConfirm: uses the prices of selected policies, and ignores a deselected one', async () => {
  const params = {
    parmis: {},
    customerName: '惠民',
    contact: '李惠',
    contactInfo: '13800000011',
    kdvAddressId: 0,
  };
  const { standin } = await openScreen(DirectBuyConfirm, {
    params,
    account: 'agent',
    before: ({ world }) => {
      const fridges = world.products.filter(({ group, unpriced }) => group.id === 201 && !unpriced);
      const fridgeWithoutPolicy = fridges.find(({ policies }) => !policies.length);
      const offered = fridges.filter(({ policies }) => policies.length).slice(0, 2);
      const products = [fridgeWithoutPolicy, ...offered].map(fridge => fridge?.id).join();
      params.parmis = { products, productNumbers: '1,2,3', orgId: 1101, fxKdvCode: 'V8003001' };
      params.kdvAddressId = world.addresses.find(({ customerId }) => customerId === 503)?.id ?? 0;
    },
  });
  await screen.findByText('提交订单');
  const choose = async (line: number) => {
    const strip = screen.getAllByText(/^政策选择/)[line];
    if (strip) fireEvent.press(strip);
    await press(/^老品清库直扣/);
  };
  await choose(0);
  await choose(1);
  await choose(0);
  await press('提交订单');
  await approve();
  const [order] = standin.world.orders;
  const lastLine = order?.lines[2];
  const product = standin.world.products.find(({ id }) => id === lastLine?.productId);
  expect(lastLine).toMatchObject({ quantity: 3, price: product?.policies[1]?.price });
  expect(standin.sent('saveAnotherOrder')[0]?.fields).toMatchObject({
    orderType: 'ZG',
    productNumbers: '1,2,3',
    versions: `,,${lastLine?.policyId}`,
  });
});

test('CustomizeOrderConfirm: loads the balance for the selected week', async () => {
  const model = { orgId: 1103, matklId: 204, modelId: 9, productId: 30_014 };
  const { standin } = await openScreen(CustomizeOrderConfirm, {
    params: { ...model, productNumbers: 2, purchaseType: 2 },
    // The form opens without the balance of the week.
    before: ({ faults }) => faults.add({ on: 'moneyByWeek', refuse: '系统繁忙', times: 1 }),
  });
  await screen.findByText('提交订单');
  await press('要求到货周');
  const weeks = screen.getAllByText(/^\d{4}年第\d+周$/).map(({ props }) => props.children);
  await press(weeks[2]);
  const requestedWeeks = standin.sent('moneyByWeek').map(({ fields }) => fields.weekName);
  expect(requestedWeeks).toEqual([weeks[0], weeks[2]]);
  await press('直配到分销商');
  await press('提交订单');
  expect(await screen.findByText('请选择分销商')).toBeOnTheScreen();
  await press('送货到仓');
  await press('提交订单');
  await approve();
  const [order] = standin.world.orders;
  expect(order?.lines).toMatchObject([{ productId: 30_014, quantity: 2 }]);
  expect(standin.sent('saveAnotherOrder')[0]?.fields).toMatchObject({
    modelId: '9',
    productNumbers: '2',
    purchaseType: '2',
    isAllowAdvancdeliver: '0',
    weekName: weeks[2],
    address3: '',
    town: '',
  });
});
