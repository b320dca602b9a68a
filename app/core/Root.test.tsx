import { act, render, screen } from '@testing-library/react-native';
import { StrictMode } from 'react';
import { AppState, type AppStateStatus } from 'react-native';
import { backEnd } from './backEnd';
import { Text } from './controls/Text';
import { Root } from './Root';
import { startUp } from './startUp';
import { session, setUserInfo } from './store';

const home = { load: async () => ({ default: () => <Text>the home tab</Text> }) };

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('Root: keeps the login alive while the app is in front', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  const loadMenu = jest.fn().mockResolvedValue({});
  backEnd.menu_listnd_GET = loadMenu;

  startUp();
  // In development, React may render everything twice to find missing clean-up.
  render(
    <StrictMode>
      <Root pages={{}} tabs={{ home }} Tabbar={() => null} />
    </StrictMode>,
  );
  await act(async () => jest.advanceTimersByTime(1000));
  expect(screen.getByText('the home tab')).toBeTruthy();

  const wait = () => act(async () => jest.advanceTimersByTime(30_000));
  await wait();
  expect(loadMenu).not.toHaveBeenCalled();
  act(() => setUserInfo({ ssoLoginToken: 'a token', firstNotification: false }));
  await wait();
  expect(loadMenu).toHaveBeenCalledTimes(1);

  const removed = listen.mock.results.map(({ value }) => value.remove);
  const change = (state: AppStateStatus) =>
    act(async () => {
      for (const [index, [, callListener]] of listen.mock.calls.entries())
        if (!jest.mocked(removed[index]).mock?.calls.length) callListener(state);
    });
  await change('background');
  await wait();
  expect(loadMenu).toHaveBeenCalledTimes(1);
  await change('active');
  expect(loadMenu).toHaveBeenCalledTimes(2);

  screen.unmount();
  expect(session().firstNotification).toBe(true);
});
