import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { press, pressAt, type } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { NavigationService } from '../../ComponentLibrary';
import * as rows from '../../components/screen/ProductRow';
import { blockImpatientTap } from '../../core/kit/SecondTap';
import Orderconfirmation from './Orderconfirmation';

const replace = jest.spyOn(NavigationService, 'replace').mockImplementation(() => {});
const push = jest.spyOn(NavigationService, 'push').mockImplementation(() => {});
const onOrdered = jest.fn();
beforeEach(() => {
  replace.mockClear();
  onOrdered.mockClear();
});

type Standin = Awaited<ReturnType<typeof openScreen>>['standin'];

/** Opens the form with three washing machines from the cart. */
async function open(
  before?: (standin: Standin) => void,
  account?: string,
  orgAndGroup = '1102-203',
) {
  const params = { orgAndGroup, purchaseType: 1, cartDTOs: [{ id: 0 }], onOrdered };
  const { standin } = await openScreen(Orderconfirmation, {
    params,
    account,
    before: standinBefore => {
      const line = standinBefore.world.cart.find(
        ({ quantity }, index) => index === 2 && quantity === 3,
      );
      params.cartDTOs = [{ id: line?.id ?? 0 }];
      before?.(standinBefore);
    },
  });
  await screen.findByText('提交订单');
  return { standin, sent: () => standin.sent('saveOrder').map(({ fields }) => fields) };
}

async function chooseTown(...regions: string[]) {
  await press('收货地区');
  for (const region of ['山东省', '青岛市', ...regions]) {
    await screen.findByText(region);
    await press(region);
  }
}

async function approve() {
  await press('提交订单');
  await type('请输入密码', 'Pay@2024');
  await press('立即支付');
}

test('Orderconfirmation: sends the order only once, then opens the result', async () => {
  const { standin, sent } = await open();
  const orderCount = standin.world.orders.length;
  await approve();
  await waitFor(() => expect(replace).toHaveBeenCalled());
  const [order] = standin.world.orders;
  expect(standin.world.orders).toHaveLength(orderCount + 1);
  expect(order).toMatchObject({ total: 6340.89, contact: '马库管', lines: [{ quantity: 3 }] });
  expect(replace).toHaveBeenCalledWith('OrderSuccess', {
    data: order?.code,
    orderNavigation: 'OrderList',
    buttonTitle: '继续购物',
    gobackNavigation: 'cart',
  });
  // The form can't be sent again, even if the user finds a way back to it.
  await approve();
  expect(await screen.findByText('已提交成功，请勿重复提交')).toBeOnTheScreen();
  expect(sent()).toHaveLength(1);
});

test('Orderconfirmation: shows changes in the cart before anything is sent', async () => {
  const { standin, sent } = await open();
  for (const line of standin.world.cart) if (line.quantity === 3) line.quantity = 20;
  await approve();
  expect(await screen.findByText(/请核对后重新提交$/)).toBeOnTheScreen();
  await press('知道了');
  expect(screen.getByText(/^共20件/)).toBeOnTheScreen();
  expect(sent()).toHaveLength(0);
  // If the cart can't be loaded again, the order is sent.
  standin.faults.add({ on: 'cart/settlement', refuse: '系统繁忙', times: 1 });
  await approve();
  await waitFor(() => expect(replace).toHaveBeenCalled());
  expect(standin.world.orders[0]).toMatchObject({ lines: [{ quantity: 20 }] });
});

test('Orderconfirmation: opens the list of orders after a lost answer, and never sends again', async () => {
  const { standin, sent } = await open();
  standin.faults.add({ on: 'saveOrder', lost: 'answer' });
  await approve();
  await press('查看采购订单');
  expect(replace).toHaveBeenCalledWith('OrderList');
  // The page before is told about the order, so that it doesn't offer the goods again.
  expect(onOrdered).toHaveBeenCalledTimes(1);
  await approve();
  expect(await screen.findByText(/^提交结果未知/)).toBeOnTheScreen();
  expect(sent()).toHaveLength(1);
});

test('Orderconfirmation: can be sent again after a refusal', async () => {
  const { standin, sent } = await open();
  standin.faults.add({ on: 'saveOrder', refuse: '库存不足', times: 1 });
  await press('使用返利');
  await approve();
  expect(await screen.findByText('库存不足')).toBeOnTheScreen();
  expect(replace).not.toHaveBeenCalled();
  await press('立即支付');
  await waitFor(() => expect(replace).toHaveBeenCalled());
  expect(sent()).toMatchObject([{ orderRebate: 'N' }, { orderRebate: 'N' }]);
});

test('Orderconfirmation: removes the contact that belongs to another phone number', async () => {
  let [first, second]: string[] = [];
  await open(({ world }) => {
    [first, second] = world.potentialUsers
      .filter(({ custInfoId }) => custInfoId === 501)
      .map(({ phone }) => phone);
    world.potentialUsers = world.potentialUsers.filter(({ phone }) => phone !== second);
  });
  await press('直配到用户');
  const contact = () => screen.getByLabelText('联系人').props.value;
  await type('联系方式', first ?? '');
  await waitFor(() => expect(contact()).toBeTruthy());
  await type('联系方式', second ?? '');
  await waitFor(() => expect(contact()).toBe(''));
  await type('联系人', '王芳');
  await type('联系方式', first ?? '');
  await act(async () => {});
  expect(contact()).toBe('王芳');
});

test('Orderconfirmation: checks typed retail prices once their rules are loaded', async () => {
  const { standin, sent } = await open(standinBefore =>
    standinBefore.faults.add({ on: 'checkRetailL', delay: 1500 }),
  );
  await press('直配到用户');
  const price = 'XQG80-LY1零售价格';
  await type(price, '9999.5');
  fireEvent(screen.getByLabelText(price), 'blur');
  await type('联系人', '王芳');
  await type('联系方式', '13800001111');
  await press('是');
  await type('详细地址', '云岭路');
  await chooseTown('崂山区', '中韩街道');
  expect(screen.getByLabelText('详细地址').props.value).toBe('');
  await type('详细地址', '云岭路18号');
  await press('提交订单');
  expect(await screen.findByText(/^请确认【XQG80-LY1】的零售价格/)).toBeOnTheScreen();
  expect(screen.getByLabelText(price).props.value).toBe('9999.50');
  await type(price, '2700');
  await approve();
  await waitFor(() => expect(replace).toHaveBeenCalledWith('MultiplePay', expect.anything()));
  expect(sent()[0]).toMatchObject({
    contact: '王芳',
    mobile: '13800001111',
    address3: '云岭路18号',
    haveDeliveryFee: '1',
    town: '370212001000',
    isCountrySubsidy: '1',
    labelList: '5007817',
    orderCartList: expect.stringContaining('"retailPrice":"2700"'),
  });
  expect(standin.world.fees[0]?.orderCode).toBe(standin.world.orders[0]?.code);
});

test("Orderconfirmation: accepts typed retail prices if their rules can't be loaded", async () => {
  const { sent } = await open(standinBefore =>
    standinBefore.faults.add({ on: 'checkRetailL', refuse: '系统繁忙' }),
  );
  await press('直配到用户');
  await type('联系人', '王芳');
  await type('联系方式', '13800001111');
  await press('是');
  await chooseTown('崂山区', '中韩街道');
  await type('详细地址', '云岭路18号');
  await press('提交订单');
  expect(await screen.findByText('请输入第1件商品的零售价格')).toBeOnTheScreen();
  await type('XQG80-LY1零售价格', '2700');
  await approve();
  await waitFor(() => expect(replace).toHaveBeenCalled());
  expect(sent()[0]?.orderCartList).toContain('"retailPrice":"2700"');
});

test("Orderconfirmation: shows a shared warehouse's arrival date, and refuses incomplete addresses", async () => {
  const { sent } = await open(({ world }) => {
    for (const line of world.cart) line.customerId = 505;
  }, 'store');
  expect(await screen.findByText(/^今日17:00前下单，预计/)).toBeOnTheScreen();
  await press('统仓地址');
  await press(/3号库$/);
  await press('提交订单');
  expect(await screen.findByText(/^该统仓地址信息不完整/)).toBeOnTheScreen();
  await press('统仓地址');
  await press(/A库$/);
  await approve();
  await waitFor(() => expect(replace).toHaveBeenCalled());
  expect(sent()[0]).toMatchObject({ officeId: 'QD01', validTown: '' });
});

test('Orderconfirmation: asks for the town that an address lacks, and sends it', async () => {
  const { sent } = await open();
  await press('仓库地址');
  await press(/3号库$/);
  await press('提交订单');
  for (const region of ['山东省', '青岛市', '黄岛区', '长江路街道']) {
    await screen.findByText(region);
    await press(region);
  }
  await press('确定');
  await approve();
  await waitFor(() => expect(replace).toHaveBeenCalled());
  expect(sent()[0]).toMatchObject({ validTown: '370211001000', contact: '高师傅' });
  await act(async () => {});
});

test("Orderconfirmation: orders partners' goods with online payment, without password, invoice or fee", async () => {
  const { standin, sent } = await open(
    ({ world }) => {
      const air = world.products.find(({ org }) => org.code === '118A');
      for (const line of world.cart) line.productId = air?.id ?? 0;
    },
    'demo',
    '1105-206',
  );
  expect(screen.queryByText('开票户头')).not.toBeOnTheScreen();
  // The second tap on what was in the button's place orders nothing.
  await pressAt(10, '在线支付');
  act(() => blockImpatientTap());
  await pressAt(10, '提交订单');
  await screen.findByRole('button', { name: '提交订单', busy: false });
  expect(sent()).toEqual([]);
  await pressAt(200, '提交订单');
  await waitFor(() => expect(push).toHaveBeenCalled());
  expect(sent()).toMatchObject([{ payType: 'QR', billTo: '501' }]);
  const [order] = standin.world.orders;
  expect(push).toHaveBeenCalledWith('PublicWebview', {
    title: '订单支付',
    url: expect.stringContaining(`${order?.code}`),
  });
});

test.each([200, '{}'] as const)(
  'Orderconfirmation: works after a retry if the first answers were invalid (%j)',
  async instead => {
    const { standin } = await openScreen(Orderconfirmation, {
      params: {
        orgAndGroup: '1102-203',
        purchaseType: 1,
        cartDTOs: [{ id: 3, materialGroup: 'XY' }],
      },
      before: ({ world, faults }) => {
        world.cart = [{ id: 3, customerId: 501, productId: 30_002, quantity: 3 }];
        for (const on of ['settlement', 'ShopInfoList', 'DeliveryMethod', 'checkRetailL'])
          faults.add({ on, lost: 'request', instead, times: 1 });
      },
    });
    await screen.findByText('系统异常');
    await press('点击重试');
    await screen.findByText('提交订单');
    await press('直配到用户');
    await press('是');
    await type('联系人', '王芳');
    await type('联系方式', '13800001111');
    await chooseTown('崂山区', '中韩街道');
    await type('详细地址', '云岭路18号');
    await approve();
    await waitFor(() => expect(replace).toHaveBeenCalled());
    const [order] = standin.world.orders;
    expect(order?.lines[0]?.retailPrice).toBeGreaterThan(0);
  },
);

test('Orderconfirmation: renders only the changed line while the user types', async () => {
  const row = jest.spyOn(rows, 'ProductRow');
  const cartDTOs = Array.from({ length: 60 }, (_, index) => ({ id: index + 1 }));
  await openScreen(Orderconfirmation, {
    params: { orgAndGroup: '1102-203', purchaseType: 1, cartDTOs },
    before: ({ world }) => {
      const line = { customerId: 501, productId: 30_002, quantity: 1 };
      world.cart = cartDTOs.map(({ id }) => ({ ...line, id }));
    },
  });
  await screen.findByText('提交订单');
  await press('直配到用户');
  const prices = () => screen.getAllByLabelText('XQG80-LY1零售价格');
  await waitFor(() => expect(prices()[0]?.props.value).toBeTruthy());
  row.mockClear();
  await type('联系人', '王');
  expect(row).not.toHaveBeenCalled();
  await act(async () => fireEvent.changeText(prices()[0], '2'));
  expect(row).toHaveBeenCalledTimes(1);
});

test('Orderconfirmation: repeats an earlier order', async () => {
  const params = { id: 0 };
  const { standin } = await openScreen(Orderconfirmation, {
    params,
    before: ({ world }) => {
      const earlier = world.orders.find(({ customerId, sellerId, lines }) => {
        return customerId === 501 && !sellerId && lines[0]?.quantity === 4;
      });
      params.id = earlier?.id ?? 0;
    },
  });
  await screen.findByText('提交订单');
  await approve();
  await waitFor(() => expect(replace).toHaveBeenCalled());
  expect(standin.world.orders[0]).toMatchObject({ lines: [{ quantity: 4 }] });
  expect(standin.sent('saveOrder')).toHaveLength(0);
  const [{ fields } = { fields: {} }] = standin.sent('saveAnotherOrder');
  expect(fields).toMatchObject({ productNumbers: '4', purchaseType: '2' });
});
