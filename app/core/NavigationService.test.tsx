import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, waitFor } from '@testing-library/react-native';
import axios from 'axios';
import { NavigationService, navigator, type RouteName } from './NavigationService';
import { settings } from './settings';
import { setUserInfo } from './store';

const Stack = createNativeStackNavigator();
const Tab = createBottomTabNavigator();
const Empty = () => null;
const Tabs = () => (
  <Tab.Navigator>
    <Tab.Screen name="home" component={Empty} />
    <Tab.Screen name="me" component={Empty} />
  </Tab.Navigator>
);

const start = () =>
  render(
    <NavigationContainer ref={navigator}>
      <Stack.Navigator>
        <Stack.Screen name="MainTab" component={Tabs} />
        <Stack.Screen name="Login" component={Empty} />
        <Stack.Screen name="cart" component={Empty} />
        <Stack.Screen name="ToDoList" component={Empty} getId={() => 'same category'} />
      </Stack.Navigator>
    </NavigationContainer>,
  );

const stack = () => navigator.getRootState()?.routes.map(({ name }) => name);
const navigate = (
  method: 'navigate' | 'push' | 'replace' | 'leaveFor',
  name: RouteName,
  params?: object,
) => act(() => NavigationService[method](name, { ...params }));

/** Never called: it only checks that this does not compile. */
export const mistake = () =>
  // @ts-expect-error a param is misspelt
  NavigationService.navigate('HousingDetail', { ids: 1 });

test('navigate: returns to an open page, and replaces its params if they differ', () => {
  start();
  navigate('navigate', 'cart', { from: 'home', fresh: true });
  navigate('navigate', 'Login');
  navigate('navigate', 'cart', { from: 'home' });
  expect(stack()).toEqual(['MainTab', 'cart']);
  expect(NavigationService.getParams()).toEqual({ from: 'home', fresh: true });
  navigate('navigate', 'cart', { from: 'Login' });
  expect(NavigationService.getParams()).toEqual({ from: 'Login' });
  navigate('push', 'cart');
  expect(stack()).toEqual(['MainTab', 'cart', 'cart']);
});

test('setPageAside: makes `navigate` open a new page instead of returning to the current one', () => {
  start();
  navigate('navigate', 'cart', { from: 'home' });
  const release = NavigationService.setPageAside();
  navigate('navigate', 'Login');
  navigate('navigate', 'cart', { from: 'home' });
  expect(stack()).toEqual(['MainTab', 'cart', 'Login', 'cart']);
  act(() => NavigationService.pop(2));
  release();
  navigate('navigate', 'Login');
  navigate('navigate', 'cart');
  expect(stack()).toEqual(['MainTab', 'cart']);
});

test('setPageAside: `navigate` keeps the page when it opens one that is also open below', () => {
  start();
  navigate('navigate', 'ToDoList');
  navigate('navigate', 'cart');
  const release = NavigationService.setPageAside();
  navigate('navigate', 'ToDoList');
  expect(stack()).toEqual(['MainTab', 'cart', 'ToDoList']);
  release();
});

test.each(['navigate', 'push', 'replace'] as const)(
  '%s: opens a tab without a second tab bar',
  method => {
    start();
    navigate(method, 'me', { tab: 1 });
    navigate('navigate', 'cart');
    navigate(method, 'me', { seen: 2 });
    expect(stack()).toEqual(['MainTab']);
    expect(NavigationService.getCurrentNav()).toMatchObject({ name: 'me', params: { seen: 2 } });
    expect(NavigationService.getParams()).toEqual({ seen: 2 });
    navigate(method, 'me');
    expect(NavigationService.getParams()).toEqual({ seen: 2 });
  },
);

test('replace, leaveFor: replace a page, but never the tabs', () => {
  start();
  navigate('replace', 'cart');
  expect(stack()).toEqual(['MainTab', 'cart']);
  navigate('replace', 'Login');
  expect(stack()).toEqual(['MainTab', 'Login']);
  // A finished page must not be reachable by going back.
  navigate('leaveFor', 'cart');
  expect(stack()).toEqual(['MainTab', 'cart']);
  navigate('navigate', 'Login');
  navigate('leaveFor', 'cart');
  expect(stack()).toEqual(['MainTab', 'cart']);
});

test('setNavIntercept: can cancel opening a page, which is then not reported', async () => {
  const sendReport = jest.spyOn(axios, 'get').mockResolvedValue({});
  settings.pageViewCollector = 'http://collector.test/1.gif';
  start();
  setUserInfo({ account: { account: 'demo' }, ssoLoginToken: 'a secret' });
  NavigationService.setNavIntercept(name => name === 'cart');
  navigate('navigate', 'cart');
  expect(stack()).toEqual(['MainTab']);
  expect(sendReport).not.toHaveBeenCalled();

  navigate('navigate', 'Login', { title: '登录' });
  const visitor = expect.stringMatching(/^[0-9a-f]{16}$/);
  const params = expect.objectContaining({ action_name: '登录', uid: 'demo', _id: visitor });
  await waitFor(() =>
    expect(sendReport).toHaveBeenCalledWith(settings.pageViewCollector, { params }),
  );
});
