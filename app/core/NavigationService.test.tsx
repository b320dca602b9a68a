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
      </Stack.Navigator>
    </NavigationContainer>,
  );

const stack = () => navigator.getRootState()?.routes.map(({ name }) => name);
const move = (
  how: 'navigate' | 'push' | 'replace' | 'leaveFor',
  name: RouteName,
  params?: object,
) => act(() => NavigationService[how](name, { ...params }));

/** Never run: it is here because it must not compile. */
export const mistake = () =>
  // @ts-expect-error a param is misspelt
  NavigationService.navigate('HousingDetail', { ids: 1 });

test('a page that is open is returned to as it was, or has the new params alone', () => {
  start();
  move('navigate', 'cart', { from: 'home', fresh: true });
  move('navigate', 'Login');
  move('navigate', 'cart', { from: 'home' });
  expect(stack()).toEqual(['MainTab', 'cart']);
  expect(NavigationService.getParams()).toEqual({ from: 'home', fresh: true });
  move('navigate', 'cart', { from: 'Login' });
  expect(NavigationService.getParams()).toEqual({ from: 'Login' });
  move('push', 'cart');
  expect(stack()).toEqual(['MainTab', 'cart', 'cart']);
});

test.each(['navigate', 'push', 'replace'] as const)('%s leads to a tab in its one frame', how => {
  start();
  move(how, 'me', { tab: 1 });
  move('navigate', 'cart');
  move(how, 'me', { seen: 2 });
  expect(stack()).toEqual(['MainTab']);
  expect(NavigationService.getCurrentNav()).toMatchObject({ name: 'me', params: { seen: 2 } });
  expect(NavigationService.getParams()).toEqual({ seen: 2 });
  move(how, 'me');
  expect(NavigationService.getParams()).toEqual({ seen: 2 });
});

test('a page takes the place of another one, never of the tabs', () => {
  start();
  move('replace', 'cart');
  expect(stack()).toEqual(['MainTab', 'cart']);
  move('replace', 'Login');
  expect(stack()).toEqual(['MainTab', 'Login']);
  // A page that has done its work must not be returned to.
  move('leaveFor', 'cart');
  expect(stack()).toEqual(['MainTab', 'cart']);
  move('navigate', 'Login');
  move('leaveFor', 'cart');
  expect(stack()).toEqual(['MainTab', 'cart']);
});

test('what can be cancelled is asked for first, and told to nobody', async () => {
  const told = jest.spyOn(axios, 'get').mockResolvedValue({});
  settings.pageViewCollector = 'http://collector.test/1.gif';
  start();
  setUserInfo({ account: { account: 'demo' }, ssoLoginToken: 'a secret' });
  NavigationService.setNavIntercept(name => name === 'cart');
  move('navigate', 'cart');
  expect(stack()).toEqual(['MainTab']);
  expect(told).not.toHaveBeenCalled();

  move('navigate', 'Login', { title: '登录' });
  const visitor = expect.stringMatching(/^[0-9a-f]{16}$/);
  const params = expect.objectContaining({ action_name: '登录', uid: 'demo', _id: visitor });
  await waitFor(() => expect(told).toHaveBeenCalledWith(settings.pageViewCollector, { params }));
});
