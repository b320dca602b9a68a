import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from '../../core/kit/Provider';
import { ShownError } from '../../core/ShownError';
import { CodeField } from './CodeField';

beforeEach(() => jest.useFakeTimers());
const passSeconds = (seconds: number) => act(async () => jest.advanceTimersByTime(seconds * 1000));

test('CodeField: can send the next code after 60 seconds, or at once after a failure', async () => {
  const send = jest
    .fn()
    .mockRejectedValueOnce(new ShownError('手机号不存在'))
    .mockResolvedValue({});
  render(<CodeField value="" onChange={() => {}} send={send} />, { wrapper: Provider });
  await act(async () => fireEvent.press(screen.getByText('获取验证码')));
  expect(screen.getByText('手机号不存在')).toBeTruthy();

  await passSeconds(1);
  await act(async () => fireEvent.press(screen.getByText('获取验证码')));
  expect(screen.getByText('60s 重新获取')).toBeTruthy();
  await passSeconds(10);
  fireEvent.press(screen.getByText('50s 重新获取'));
  expect(send).toHaveBeenCalledTimes(2);

  // The phone slept: no timer ran, but the time has passed.
  jest.setSystemTime(Date.now() + 60_000);
  await passSeconds(1);
  expect(screen.getByText('获取验证码')).toBeTruthy();
});
