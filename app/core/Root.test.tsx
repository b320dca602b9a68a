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

test('the app starts once, and keeps its login alive while it is in front', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  const asked = jest.fn().mockResolvedValue({});
  backEnd.menu_listnd_GET = asked;

  startUp();
  // React may draw everything twice in development, to find what isn't cleaned up.
  render(
    <StrictMode>
      <Root pages={{}} tabs={{ home }} Tabbar={() => null} />
    </StrictMode>,
  );
  await act(async () => jest.advanceTimersByTime(1000));
  expect(screen.getByText('the home tab')).toBeTruthy();

  const wait = () => act(async () => jest.advanceTimersByTime(30_000));
  await wait();
  expect(asked).not.toHaveBeenCalled();
  act(() => setUserInfo({ ssoLoginToken: 'a token', firstNotification: false }));
  await wait();
  expect(asked).toHaveBeenCalledTimes(1);

  const removed = listen.mock.results.map(({ value }) => value.remove);
  const change = (state: AppStateStatus) =>
    act(async () => {
      for (const [place, [, told]] of listen.mock.calls.entries())
        if (!jest.mocked(removed[place]).mock?.calls.length) told(state);
    });
  await change('background');
  await wait();
  expect(asked).toHaveBeenCalledTimes(1);
  await change('active');
  expect(asked).toHaveBeenCalledTimes(2);

  screen.unmount();
  expect(session().firstNotification).toBe(true);
});
