import { screen } from '@testing-library/react-native';
import type { Standin } from '../../../server/standin';
import { press, type } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { NavigationService } from '../../ComponentLibrary';
import NoLinePay from './NoLinePay';

const navigate = jest.spyOn(NavigationService, 'navigate').mockReturnValue();
const goBack = jest.spyOn(NavigationService, 'goBack').mockReturnValue();
beforeEach(() => jest.clearAllMocks());

const findUnpaid = ({ world }: Standin) => {
  const order = world.orders.find(({ paidOnline }) => paidOnline === false);
  if (!order) throw new Error('Everything is paid');
  return order;
};

async function open(before?: (standin: Standin) => void) {
  const params = { price: 1234.5, onLinepayDateStr: '05:30', orderCode: 'BHO1', orderId: 0 };
  const { standin } = await openScreen(NoLinePay, {
    params,
    before(standin) {
      params.orderId = findUnpaid(standin).id;
      before?.(standin);
    },
  });
  await screen.findByText('去支付');
  return standin;
}

async function payFromBalance() {
  await press('余额支付');
  await press('去支付');
  await type('请输入密码', 'Pay@2024');
  await press('立即支付');
}

test('NoLinePay: pays an order from the balance, and goes back', async () => {
  const standin = await open();
  const order = findUnpaid(standin);
  await press('去支付');
  expect(await screen.findByText('请选择支付方式')).toBeOnTheScreen();
  await payFromBalance();
  expect(await screen.findByText('支付成功')).toBeOnTheScreen();
  expect(order.paidOnline).toBe(true);
  expect(goBack).toHaveBeenCalledTimes(1);
});

test("NoLinePay: opens the bank's page for online payments, and shows a refusal", async () => {
  const standin = await open(({ faults }) =>
    faults.add({ on: 'gotoPayInfo', refuse: '请稍后', times: 1 }),
  );
  await press('在线支付');
  await press('去支付');
  expect(await screen.findByText('请稍后')).toBeOnTheScreen();
  await press('去支付');
  const url = expect.stringContaining(`/cashier/${findUnpaid(standin).code}`);
  expect(navigate).toHaveBeenCalledWith('PublicWebview', { url, title: '订单支付' });
});
