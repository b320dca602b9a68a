import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { StoreProvider } from 'easy-peasy';
import { Text } from '../core/controls/Text';
import { Provider } from '../core/kit';
import { NavigationService, navigator } from '../core/NavigationService';
import { screenOf } from '../core/router/registry';
import { store } from '../core/store';
import { Detail1 } from './Detail1';
import { type PageObject, useClass } from './useClass';

const Stack = createNativeStackNavigator();
const Empty = () => null;

/** Opens a page with this definition. Returns a function for its current page object. */
async function open(definition: Parameters<typeof useClass>[0]) {
  let page = {} as PageObject;
  const Page = () => {
    page = useClass(definition);
    return <Detail1 that={page} render={() => <Text>{String(page.state.data)}</Text>} />;
  };
  const Lazy = screenOf({ load: async () => ({ default: Page }) });
  render(
    <StoreProvider store={store}>
      <Provider>
        <NavigationContainer ref={navigator}>
          <Stack.Navigator>
            <Stack.Screen name="Page" component={Lazy} />
            <Stack.Screen name="Login" component={Empty} />
          </Stack.Navigator>
        </NavigationContainer>
      </Provider>
    </StoreProvider>,
  );
  await act(async () => {});
  return () => page;
}

const leavePage = () => act(() => NavigationService.navigate('Login'));
const goBack = () => act(() => NavigationService.goBack());

test('useClass: calls onFocus whenever a loaded page becomes visible', async () => {
  const onFocus = jest.fn();
  const onBlur = jest.fn();
  await open({ onFocus, onBlur });
  expect(onFocus).toHaveBeenCalledTimes(1);
  leavePage();
  expect(onBlur).toHaveBeenCalledTimes(1);
  goBack();
  expect(onFocus).toHaveBeenCalledTimes(2);
  screen.unmount();
  expect(onBlur).toHaveBeenCalledTimes(1);
});

test('useClass: offers a retry when the first load fails', async () => {
  const getList = jest.fn().mockRejectedValueOnce(new Error('网络异常'));
  getList.mockResolvedValue({ data: 'rows', total: 1 });
  const onFocus = jest.fn();
  const page = await open({ state: { pageIndex: 1 }, getList, onFocus });
  expect(onFocus).not.toHaveBeenCalled();
  page().state.pageIndex = 3;
  await act(async () => fireEvent.press(screen.getByText('网络异常')));
  expect(getList.mock.calls).toEqual([
    [1, 10],
    [1, 10],
  ]);
  expect(screen.getByText('rows')).toBeTruthy();
});

test('useClass: keeps the fields of the newest load when an older one ends later', async () => {
  const page = await open({ state: { data: 'old', note: '' } });
  let resolveSlow = (_: object) => {};
  const slow = new Promise<object>(resolve => {
    resolveSlow = resolve;
  });
  await act(async () => {
    page().call(slow);
    await page().call(Promise.resolve({ data: 'newest' }));
    resolveSlow({ data: 'late', note: 'from the slow one' });
  });
  expect(page().state).toMatchObject({ data: 'newest', note: 'from the slow one' });
  await act(async () => page().call(Promise.reject(new Error('稍后再试'))));
  expect(screen.getByRole('alert')).toHaveTextContent('稍后再试');
  expect(screen.getByText('newest')).toBeTruthy();
});
