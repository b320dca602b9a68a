import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { NavigationHeader } from './NavigationHeader';

jest.mock('../core/PlatformFlags', () => ({
  ...jest.requireActual('../core/PlatformFlags'),
  isIOS: true,
}));

test('NavigationHeader: "返回" goes back unless the screen handles it', () => {
  jest.useFakeTimers();
  const press = (button: Parameters<typeof fireEvent.press>[0]) => {
    act(() => jest.advanceTimersByTime(200));
    fireEvent.press(button);
  };
  const goBack = jest.fn();
  const handleGoBack = jest.fn();
  const handleClose = jest.fn();
  const params = { navigation: { goBack } };
  const { rerender } = render(
    <NavigationHeader params={params} showClosecharts handleCloseGoBack={handleClose} />,
  );
  press(screen.getByText('关闭'));
  expect([handleClose, goBack].map(handler => handler.mock.calls.length)).toEqual([1, 0]);
  press(screen.getByLabelText('返回'));
  expect(goBack).toHaveBeenCalledTimes(1);

  rerender(<NavigationHeader params={params} handleGoBack={handleGoBack} />);
  press(screen.getByLabelText('返回'));
  expect([handleGoBack, goBack].map(handler => handler.mock.calls.length)).toEqual([1, 1]);
  expect(screen.queryByText('关闭')).not.toBeOnTheScreen();
});
