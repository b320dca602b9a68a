import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { Standin } from '../../../server/standin';
import { press, type } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { ShownError } from '../../core/ShownError';
import { payPassword } from './payPassword';

const entry = '请输入密码';
const right = 'Pay@2024';

/** Asks for the password over an empty page; `paid` stays open as long as the box does. */
async function ask(
  how: Partial<Parameters<typeof payPassword>[0]> = {},
  before?: (s: Standin) => void,
) {
  const { standin } = await openScreen(() => null, { before });
  const run = jest.fn();
  const paid = jest.fn();
  const again = () => act(async () => void payPassword({ run, ...how }).then(paid));
  await again();
  return { standin, run, paid, again, sent: () => standin.sent('checkPayPwd') };
}

test('what cannot be the password is refused on the phone, another one by the back end', async () => {
  const { run, paid, sent } = await ask({ texts: { invalid: '密码不正确!' } });
  await press('立即支付');
  expect(await screen.findByText(entry)).toBeOnTheScreen();
  await type(entry, '123456');
  await press('立即支付');
  expect(await screen.findByText('密码不正确!')).toBeOnTheScreen();
  expect(sent()).toHaveLength(0);

  await type(entry, '1234567');
  await press('立即支付');
  expect(await screen.findByText('支付密码错误')).toBeOnTheScreen();
  expect([run, paid].flatMap(({ mock }) => mock.calls)).toEqual([]);

  await type(entry, right);
  await press('立即支付');
  expect(run).toHaveBeenCalledTimes(1);
  expect(paid).toHaveBeenCalledWith(true);
  expect(screen.queryByLabelText(entry)).toBeNull();
});

test('a refused submission is told in the open box; a closed one forgets the password', async () => {
  const run = jest.fn().mockRejectedValue(new ShownError('账户余额不足!'));
  const { paid, again } = await ask({ run });
  await type(entry, right);
  await press('立即支付');
  expect(await screen.findByText('账户余额不足!')).toBeOnTheScreen();
  expect(screen.getByLabelText(entry).props.value).toBe(right);
  await press('关闭');
  expect(paid).toHaveBeenCalledWith(false);
  await again();
  expect(screen.getByLabelText(entry).props.value).toBe('');
});

test('the box stays while money may be moving', async () => {
  let finish = () => {};
  const run = () => new Promise<void>(done => (finish = done));
  const { paid } = await ask({ run });
  await type(entry, right);
  await press('立即支付');
  fireEvent.press(screen.getByLabelText('关闭', { includeHiddenElements: true }));
  expect(paid).not.toHaveBeenCalled();
  act(() => finish());
  await waitFor(() => expect(paid).toHaveBeenCalledWith(true));
});

test('what is missing besides is told before the back end is asked', async () => {
  const before = () => {
    throw new ShownError('采购人员不能为空!');
  };
  const { sent } = await ask({ before });
  await type(entry, right);
  await press('立即支付');
  expect(await screen.findByText('采购人员不能为空!')).toBeOnTheScreen();
  expect(sent()).toHaveLength(0);
});
