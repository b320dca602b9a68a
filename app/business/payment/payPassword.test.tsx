import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { Standin } from '../../../server/standin';
import { press, pressAt, type } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { ShownError } from '../../core/ShownError';
import { payPassword } from './payPassword';

const inputLabel = '请输入密码';
const correctPassword = 'Pay@2024';

/** Opens the dialog over an empty page. `paid` is called when it closes. */
async function ask(
  options: Partial<Parameters<typeof payPassword>[0]> = {},
  before?: (s: Standin) => void,
) {
  const { standin } = await openScreen(() => null, { before });
  const run = jest.fn();
  const paid = jest.fn();
  const openDialog = () => act(async () => void payPassword({ run, ...options }).then(paid));
  await openDialog();
  return { standin, run, paid, openDialog, sent: () => standin.sent('checkPayPwd') };
}

test('payPassword: refuses impossible passwords without a request', async () => {
  const { run, paid, sent } = await ask({ texts: { invalid: '密码不正确!' } });
  await press('立即支付');
  expect(await screen.findByText(inputLabel)).toBeOnTheScreen();
  await type(inputLabel, '123456');
  await press('立即支付');
  expect(await screen.findByText('密码不正确!')).toBeOnTheScreen();
  expect(sent()).toHaveLength(0);

  await type(inputLabel, '1234567');
  await press('立即支付');
  expect(await screen.findByText('支付密码错误')).toBeOnTheScreen();
  expect([run, paid].flatMap(({ mock }) => mock.calls)).toEqual([]);

  await type(inputLabel, correctPassword);
  await press('立即支付');
  expect(run).toHaveBeenCalledTimes(1);
  expect(paid).toHaveBeenCalledWith(true);
  expect(screen.queryByLabelText(inputLabel)).not.toBeOnTheScreen();
});

test("payPassword: a second tap doesn't send a wrong password again", async () => {
  const { sent } = await ask();
  await type(inputLabel, '1234567');
  await pressAt(10, '立即支付');
  await pressAt(10, '立即支付');
  expect(sent()).toHaveLength(1);
});

test('payPassword: shows a refusal in the open dialog, and forgets the password when it closes', async () => {
  const run = jest.fn().mockRejectedValue(new ShownError('账户余额不足!'));
  const { paid, openDialog } = await ask({ run });
  await type(inputLabel, correctPassword);
  await press('立即支付');
  expect(await screen.findByText('账户余额不足!')).toBeOnTheScreen();
  expect(screen.getByLabelText(inputLabel).props.value).toBe(correctPassword);
  await press('关闭');
  expect(paid).toHaveBeenCalledWith(false);
  await openDialog();
  expect(screen.getByLabelText(inputLabel).props.value).toBe('');
});

test("payPassword: can't be closed while paying", async () => {
  let finish = () => {};
  const run = () => new Promise<void>(done => (finish = done));
  const { paid } = await ask({ run });
  await type(inputLabel, correctPassword);
  await press('立即支付');
  fireEvent.press(screen.getByLabelText('关闭', { includeHiddenElements: true }));
  expect(paid).not.toHaveBeenCalled();
  act(() => finish());
  await waitFor(() => expect(paid).toHaveBeenCalledWith(true));
});

test('payPassword: shows an error that `before` throws, and checks no password', async () => {
  const before = () => {
    throw new ShownError('采购人员不能为空!');
  };
  const { sent } = await ask({ before });
  await type(inputLabel, correctPassword);
  await press('立即支付');
  expect(await screen.findByText('采购人员不能为空!')).toBeOnTheScreen();
  expect(sent()).toHaveLength(0);
});
