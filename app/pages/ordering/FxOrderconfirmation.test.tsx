import { screen, waitFor } from '@testing-library/react-native';
import type { backend } from '../../../test/backend';
import { press, type } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { NavigationService } from '../../ComponentLibrary';
import FxOrderconfirmation from './FxOrderconfirmation';

const replace = jest.spyOn(NavigationService, 'replace').mockImplementation(() => {});
beforeEach(() => replace.mockClear());

/** Two TV sets that the dealer buys from its agent. */
const line = {
  productId: 30016,
  productName: '55LY1',
  b2bName: '55LY1',
  fullName: '澜岳55量子点电视',
  orgId: 1104,
  agentCode: '888002001',
  materialGroup: 'DS',
  materialGroupId: 205,
  quantity: 2,
  loadVolume: 0.28,
  prices: { standardPrice: 3452, retailPrice: 4149 },
};
const params = {
  kdvCode: 'V8001001',
  agentKdvCode: 'V8002001',
  classname: '宏远',
  orgAndGroup: '1104-205',
  cartDTOs: [line],
};
const dealer = (value: string) => ({ value, orgId: 1104, code: '888002001', kdvCode: 'V8002001' });

async function open(more = {}, before?: (standin: ReturnType<typeof backend>) => void) {
  const { standin } = await openScreen(FxOrderconfirmation, {
    params: { ...params, ...more },
    before,
  });
  await screen.findByText('提交订单');
  return {
    standin,
    sent: () => standin.sent('submitBatchPurchaseOrder').map(request => request.fields),
  };
}

test('FxOrderconfirmation: shows the order before it is sent, and the reason for a refusal', async () => {
  const { standin, sent } = await open();
  standin.faults.add({ on: 'submitBatchPurchaseOrder', refuse: '代理商库存不足', times: 1 });
  await press('提交订单');
  expect(await screen.findByText(/^共2件，合计￥6904.00/)).toBeOnTheScreen();
  await press('确定');
  expect(await screen.findByText('代理商库存不足')).toBeOnTheScreen();
  await press('提交订单');
  await press('确定');
  await waitFor(() => expect(replace).toHaveBeenCalled());
  expect(sent()).toHaveLength(2);
  // Orders to a warehouse state the suggested retail price, too.
  expect(sent()[1]?.purchaseOrder.purchaseOrderItem).toMatchObject([{ salePrice: '4149' }]);
  expect(standin.world.orders[0]).toMatchObject({ total: 6904, sellerId: 502 });
  expect(replace.mock.calls[0]).toMatchObject([
    'OrderSuccess',
    { data: standin.world.orders[0]?.code, orderNavigation: 'ChannelPurchaseOrder' },
  ]);
});

test('FxOrderconfirmation: asks the user again if the price has changed', async () => {
  const { sent } = await open({ cartDTOs: [{ ...line, prices: { standardPrice: 1999 } }] });
  await press('提交订单');
  await press('确定');
  await press('知道了');
  expect(sent()).toHaveLength(0);
  await press('提交订单');
  expect(await screen.findByText(/^共2件，合计￥6904.00/)).toBeOnTheScreen();
  await press('确定');
  await waitFor(() => expect(sent()).toHaveLength(1));
});

test('FxOrderconfirmation: loads warehouses when the user selects one, if they were refused before', async () => {
  const { sent } = await open({}, ({ faults }) => {
    // Once for the warehouses, and once for the clerk.
    faults.add({ on: 'findBaseData', refuse: '系统繁忙', times: 2 });
    faults.add({ on: 'kdvFxZsyhGetXlShop', refuse: '系统繁忙', times: 1 });
  });
  await press('提交订单');
  expect(await screen.findByText('请选择入库仓库')).toBeOnTheScreen();
  await press('入库仓库');
  await press(/店仓库$/);
  await press('提交订单');
  await press('确定');
  await waitFor(() => expect(sent()).toHaveLength(1));
  expect(sent()[0]?.purchaseOrder.warehouseId).toBeTruthy();
});

test('FxOrderconfirmation: requires a supplier if there are several agents', async () => {
  const { standin } = await open({ agentDealers: [dealer('宏远'), dealer('顺达')] });
  await press('提交订单');
  expect(await screen.findByText('请选择供应商')).toBeOnTheScreen();
  await press('供应商');
  await press('顺达');
  await screen.findByText('顺达');
  const methodRequests = () => standin.sent('fxZsyhGetDeliveryMethod');
  expect(methodRequests()).toHaveLength(2);
  // Selecting the same agent again changes nothing.
  await press('直配到用户');
  await press('供应商');
  await press('顺达');
  expect(screen.getByLabelText('详细地址')).toBeOnTheScreen();
  expect(methodRequests()).toHaveLength(2);
});

test('FxOrderconfirmation: loads only the delivery methods on a retry', async () => {
  const agentDealers = [dealer('宏远'), { ...dealer('顺达'), kdvCode: 'V8002009' }];
  const { standin } = await open({ agentDealers });
  standin.faults.add({ on: 'fxZsyhGetDeliveryMethod', refuse: '系统繁忙', times: 1 });
  await press('供应商');
  await press('顺达');
  const callCount = standin.calls.length;
  await press('未获取到配送方式，点击重试');
  expect(await screen.findByText('送货到仓')).toBeOnTheScreen();
  expect(screen.getByText('顺达')).toBeOnTheScreen();
  const [methodsRequest, ...otherRequests] = standin.calls.slice(callCount);
  expect(methodsRequest?.fields).toMatchObject({ dlCustKdvCode: 'V8002009' });
  expect(otherRequests.filter(({ name }) => !name.includes('queryRouteValidity'))).toEqual([]);
});

test("FxOrderconfirmation: delivers an end user's order only to the end user, at the agreed price", async () => {
  const unruled = { ...line, productId: 30086, b2bName: '75LY2' };
  const { standin } = await open({
    skuOrderId: 9,
    user: '王芳',
    phone: '13900001111',
    cartDTOs: [line, unruled],
  });
  await press('提交订单');
  expect(await screen.findByText('请选择配送方式')).toBeOnTheScreen();
  await press('送货到仓');
  await press('提交订单');
  expect(await screen.findByText(/^审核出库O2O单时仅可选择toC配送/)).toBeOnTheScreen();
  await press('直配到用户');
  expect(await screen.findByDisplayValue('王芳')).toBeOnTheScreen();
  const isEditable = (model: string) => screen.getByLabelText(`${model}零售价格`).props.editable;
  // If the maker suggests no price, the dealer must enter one.
  await waitFor(() => expect([isEditable('55LY1'), isEditable('75LY2')]).toEqual([false, true]));
  expect(standin.sent('shopPotentialUser/page')).toHaveLength(0);
});

test('FxOrderconfirmation: loads the prices of another agent, and keeps corrected end user data', async () => {
  const review = {
    saleOrderId: 9,
    agentDealers: [dealer('宏远'), { ...dealer('顺达'), orgId: 1103 }],
    cartDTOs: [{ ...line, prices: undefined }],
    user: '王芳',
  };
  // The first agent has no price.
  const { standin } = await open(review, ({ faults }) =>
    faults.add({ on: 'fxPrice', alter: ['missing'], times: 1 }),
  );
  await press('直配到用户');
  await type('联系人', '王小芳');
  await press('供应商');
  await press('顺达');
  await screen.findByText('顺达');
  expect(screen.getByDisplayValue('王小芳')).toBeOnTheScreen();
  expect(standin.sent('fxPrice').map(({ fields }) => fields.orgId)).toEqual(['1104', '1103']);
});

test('FxOrderconfirmation: marks premium goods that go to a pilot region', async () => {
  const region = (key: string, name: string) => ({ key, name });
  const { sent } = await open({
    skuOrderId: 9,
    cartDTOs: [{ ...line, productLabel: '15691143849' }],
    storeCode: '700101',
    user: '王芳',
    phone: '13900001111',
    gender: '2',
    source: { id: 5007684, source: '自然到访' },
    labels: [{ id: 5007817, label: '新居', select: 1 }],
    fullAddress: '云岭路18号',
    province: region('370000000000', '山东省'),
    city: region('370200000000', '青岛市'),
    country: region('370212000000', '崂山区'),
    town: region('370212001000', '中韩街道'),
  });
  await press('直配到用户');
  await press('否');
  await press('提交订单');
  expect(
    await screen.findByText(/：山东省青岛市崂山区中韩街道 云岭路18号\s收货人：王芳 13900001111$/),
  ).toBeOnTheScreen();
  await press('确定');
  await waitFor(() => expect(sent()).toHaveLength(1));
  expect(sent()[0]).toMatchObject({ purchaseOrder: { vexaFlag: true } });
});
