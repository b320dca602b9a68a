import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { NavigationHeader } from './NavigationHeader';

jest.mock('../core/PlatformFlags', () => ({
  ...jest.requireActual('../core/PlatformFlags'),
  isIOS: true,
}));

test('the page goes back unless the screen handles it; "关闭" never does', () => {
  jest.useFakeTimers();
  const press = (button: Parameters<typeof fireEvent.press>[0]) => {
    act(() => jest.advanceTimersByTime(200));
    fireEvent.press(button);
  };
  const goBack = jest.fn();
  const own = jest.fn();
  const close = jest.fn();
  const params = { navigation: { goBack } };
  const { rerender } = render(
    <NavigationHeader params={params} showClosecharts handleCloseGoBack={close} />,
  );
  press(screen.getByText('关闭'));
  expect([close, goBack].map(called => called.mock.calls.length)).toEqual([1, 0]);
  press(screen.getByLabelText('返回'));
  expect(goBack).toHaveBeenCalledTimes(1);

  rerender(<NavigationHeader params={params} handleGoBack={own} />);
  press(screen.getByLabelText('返回'));
  expect([own, goBack].map(called => called.mock.calls.length)).toEqual([1, 1]);
  expect(screen.queryByText('关闭')).toBeNull();
});
