import { screen, waitFor } from '@testing-library/react-native';
import { createStandin, type Standin } from '../../../server/standin';
import { press, type } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { NavigationService } from '../../ComponentLibrary';
import MultiplePay from './MultiplePay';

const navigate = jest.spyOn(NavigationService, 'navigate').mockReturnValue();
const replace = jest.spyOn(NavigationService, 'replace').mockReturnValue();
const goBack = jest.spyOn(NavigationService, 'goBack').mockReturnValue();

beforeEach(() => jest.clearAllMocks());

/** The codes of all unpaid fee documents. */
const codes = createStandin().world.fees.flatMap(({ code, paid }) => (paid ? [] : [code]));

async function open(params: object = {}, before?: (standin: Standin) => void) {
  const allParams = { feeCode: codes.join(','), ...params };
  const { standin } = await openScreen(MultiplePay, { params: allParams, before });
  await screen.findByText('去支付');
  return { standin, sent: (name: string) => standin.sent(name).map(({ fields }) => fields) };
}

async function payFromBalance() {
  for (const step of ['余额支付', '我已阅读并同意', '去支付']) await press(step);
  await type('请输入密码', 'Pay@2024');
  await press('立即支付');
}

/** Sets a balance that is high enough to be chosen, but too low for the payment. */
const lowerBalance = ({ world }: Standin) => {
  for (const booking of world.bookings) if (booking.purse === 'fees') booking.amount = 0.5;
};

test('MultiplePay: pays several documents at once, then goes back and calls `goback`', async () => {
  // The navigation library warns about callbacks in params, because they can't be stored. These
  // never are.
  jest.spyOn(console, 'warn').mockReturnValueOnce();
  const goback = jest.fn();
  const { standin, sent } = await open({ goback });
  await press('去支付');
  expect(await screen.findByText('请选择支付方式')).toBeOnTheScreen();
  await payFromBalance();
  expect(await screen.findByText('支付成功')).toBeOnTheScreen();
  expect(sent('selectByCode')).toMatchObject([{ code: codes.join(','), batch: 'true' }]);
  expect(sent('sapPay')).toMatchObject([{ feeCodeList: codes, invoiceType: 15691143853 }]);
  expect(standin.world.fees.every(({ paid }) => paid)).toBe(true);
  expect([goBack, goback].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
});

test("MultiplePay: offers a retry if the balance can't be loaded", async () => {
  await openScreen(MultiplePay, {
    params: { feeCode: codes.join(',') },
    before: ({ faults }) =>
      faults.add({ on: 'queryYue', lost: 'request', instead: '{}', times: 1 }),
  });
  await screen.findByText('系统异常');
  await press('点击重试');
  expect(await screen.findByLabelText('余额支付')).toBeEnabled();
});

test('MultiplePay: shows why a payment was refused, and offers another way to pay', async () => {
  await open({}, lowerBalance);
  await payFromBalance();
  expect(await screen.findByText('余额不足，请选择在线支付')).toBeOnTheScreen();
  expect(screen.queryByLabelText('请输入密码')).not.toBeOnTheScreen();
  await press('在线支付');
  await press('去支付');
  expect(navigate).toHaveBeenCalledWith('PayFee', { url: expect.stringContaining('/cashier/') });
});

test('MultiplePay: shows a refusal on a page of its own if opened from the list', async () => {
  await open({ flag: true }, lowerBalance);
  await payFromBalance();
  const reason = '余额不足，请选择在线支付';
  expect(navigate).toHaveBeenCalledWith('PayResult', { success: false, reason });
});

test('MultiplePay: leads to the fee documents if a payment gets no answer', async () => {
  const { sent } = await open({}, ({ faults }) => faults.add({ on: 'sapPay', lost: 'answer' }));
  await payFromBalance();
  const unknownMessage = '支付结果未知，请先到“服务费单据”查看，请勿重复支付';
  expect(await screen.findByText(unknownMessage)).toBeOnTheScreen();
  await press('查看服务费单据');
  expect(replace).toHaveBeenCalledWith('ServiceChargeList');
  expect(sent('sapPay')).toHaveLength(1);
});

test('MultiplePay: shows the result when everything is paid', async () => {
  const params = { feeCode: codes.join(','), flag: true };
  const payAll = ({ world }: Standin) => {
    for (const fee of world.fees) fee.paid = { at: '', how: '在线支付', invoiceType: '' };
  };
  await openScreen(MultiplePay, { params, before: payAll });
  await waitFor(() => expect(replace).toHaveBeenCalledWith('PayResult', { success: true }));
  expect(screen.queryByText('去支付')).not.toBeOnTheScreen();
});
