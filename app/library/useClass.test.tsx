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

/** Opens a page whose life follows the definition. */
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

const away = () => act(() => NavigationService.navigate('Login'));
const back = () => act(() => NavigationService.goBack());

test('a page is told each time it is seen, from the first time that it has something to show', async () => {
  const onFocus = jest.fn();
  const onBlur = jest.fn();
  await open({ onFocus, onBlur });
  expect(onFocus).toHaveBeenCalledTimes(1);
  away();
  expect(onBlur).toHaveBeenCalledTimes(1);
  back();
  expect(onFocus).toHaveBeenCalledTimes(2);
  screen.unmount();
  expect(onBlur).toHaveBeenCalledTimes(1);
});

test('a first load that failed is a retry, which starts the list anew', async () => {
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

test('an older load never replaces what a newer one gave, and a failed one leaves the page', async () => {
  const page = await open({ state: { data: 'old', note: '' } });
  let late = (_: object) => {};
  const slow = new Promise<object>(resolve => {
    late = resolve;
  });
  await act(async () => {
    page().call(slow);
    await page().call(Promise.resolve({ data: 'newest' }));
    late({ data: 'late', note: 'from the slow one' });
  });
  expect(page().state).toMatchObject({ data: 'newest', note: 'from the slow one' });
  await act(async () => page().call(Promise.reject(new Error('稍后再试'))));
  expect(screen.getByRole('alert')).toHaveTextContent('稍后再试');
  expect(screen.getByText('newest')).toBeTruthy();
});
