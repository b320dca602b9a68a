import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { StoreProvider } from 'easy-peasy';
import { useState } from 'react';
import { credentials } from '../platform/credentials';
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

const stopped = jest.fn();

/** An order is half filled, with a question open above it, when the login ends. */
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
  stopped.mockClear();
  await act(async () => void confirm('提交？').catch(stopped));
  await act(async () => leaveSession('expired', '请登录'));
  expect(screen.getByText('sign in')).toBeOnTheScreen();
});

test('the same user goes on where the login ended', async () => {
  await signIn('demo');
  await back();
  expect(screen.getByText('2 lines', { includeHiddenElements: true })).toBeOnTheScreen();
  expect(screen.getByText('提交？')).toBeOnTheScreen();
  expect(session().cartNum).toBe(3);
  expect(stopped).not.toHaveBeenCalled();
});

test.each([
  ['another user', 'fx'],
  ['whoever does not sign in', undefined],
])('%s finds the first page, and nothing that was left', async (_, account) => {
  if (account) await signIn(account);
  await back();
  expect(screen.getByText('home')).toBeOnTheScreen();
  expect(screen.queryByText('提交？', { includeHiddenElements: true })).toBeNull();
  expect(NavigationService.isOpen('cart')).toBe(false);
  // The change that the question was about isn't made, and nothing waits for it any more.
  expect(stopped).toHaveBeenCalledWith(expect.objectContaining({ shownAs: 'silent' }));
  expect(session()).toMatchObject({ cartNum: 0, account: account && { account } });
});

test('where a refusal ended a login, the password goes when somebody else signs in', () => {
  const remove = jest.spyOn(credentials, 'remove');
  for (const userName of ['demo', 'demo', 'fx']) {
    expect(remove).not.toHaveBeenCalledWith('savedPassword.demo');
    const LoginParam = { userName, mobileId: '1', mobileName: 'x' };
    enterSession({ account: { account: userName }, LoginParam });
    leaveSession('refused');
  }
  expect(remove).toHaveBeenCalledWith('savedPassword.demo');
});
