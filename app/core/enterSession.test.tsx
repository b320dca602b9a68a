import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { StoreProvider } from 'easy-peasy';
import { useState } from 'react';
import { credentials } from '../platform/credentials';
import { AppStorage } from './AppStorage';
import { Text } from './controls/Text';
import { enterSession } from './enterSession';
import { Provider } from './kit';
import { leaveSession } from './leaveSession';
import { NavigationService } from './NavigationService';
import { confirm } from './popups/dialogs';
import { Router } from './router/Router';
import { session, store } from './store';

function Order() {
  const [lines, setLines] = useState(1);
  return <Text onPress={() => setLines(lines + 1)}>{`${lines} lines`}</Text>;
}
const page = (name: string) => ({ load: async () => ({ default: () => <Text>{name}</Text> }) });
const pages = { Login: page('sign in'), cart: { load: async () => ({ default: Order }) } };

const signIn = (account: string) =>
  act(async () => enterSession({ account: { account }, ssoLoginToken: `of ${account}` }));
const back = () => act(async () => NavigationService.goBack());

const onRejected = jest.fn();

/** The login ends while an order is filled in, with a question open above it. */
beforeEach(async () => {
  await signIn('demo');
  store.getActions().userModel.setUserInfo({ cartNum: 3 });
  store.getActions().systemModel.querySuccess({ preloading: false, splashVisible: false });
  render(
    <StoreProvider store={store}>
      <Provider>
        <Router pages={pages} tabs={{ home: page('home') }} Tabbar={() => null} />
      </Provider>
    </StoreProvider>,
  );
  await act(async () => NavigationService.navigate('cart'));
  await act(async () => fireEvent.press(screen.getByText('1 lines')));
  onRejected.mockClear();
  await act(async () => void confirm('提交？').catch(onRejected));
  await act(async () => leaveSession('expired', '请登录'));
  expect(screen.getByText('sign in')).toBeOnTheScreen();
});

test('enterSession: keeps the open pages for the same user', async () => {
  await signIn('demo');
  await back();
  expect(screen.getByText('2 lines', { includeHiddenElements: true })).toBeOnTheScreen();
  expect(screen.getByText('提交？')).toBeOnTheScreen();
  expect(session().cartNum).toBe(3);
  expect(onRejected).not.toHaveBeenCalled();
});

test.each([
  ['another user signs in', 'fx'],
  ['nobody signs in', undefined],
])('enterSession: starts with the first page if %s', async (_, account) => {
  await AppStorage.setStore('navigateObj', { type: 'T' });
  if (account) await signIn(account);
  await back();
  expect(screen.getByText('home')).toBeOnTheScreen();
  expect(screen.queryByText('提交？', { includeHiddenElements: true })).not.toBeOnTheScreen();
  expect(NavigationService.isOpen('cart')).toBe(false);
  // The change that was asked about is not made, and nothing waits for an answer any more.
  expect(onRejected).toHaveBeenCalledWith(expect.objectContaining({ shownAs: 'silent' }));
  expect(session()).toMatchObject({ cartNum: 0, account: account && { account } });
  expect(await AppStorage.getStore('navigateObj')).toBe('');
});

test('enterSession: removes the saved password if another user signs in', () => {
  const remove = jest.spyOn(credentials, 'remove');
  for (const userName of ['demo', 'demo', 'fx']) {
    expect(remove).not.toHaveBeenCalledWith('savedPassword.demo');
    const LoginParam = { userName, mobileId: '1', mobileName: 'x' };
    enterSession({ account: { account: userName }, LoginParam });
    leaveSession('refused');
  }
  expect(remove).toHaveBeenCalledWith('savedPassword.demo');
});
