import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import {
  fireEvent,
  render,
  screen,
  waitForElementToBeRemoved,
} from '@testing-library/react-native';
import { StoreProvider } from 'easy-peasy';
import { backend, signIn } from '../../../test/backend';
import { Provider } from '../../core/kit';
import { store } from '../../core/store';
import OperationManual from './OperationManual';

const Stack = createNativeStackNavigator();

const open = () =>
  render(
    <Provider>
      <StoreProvider store={store}>
        <NavigationContainer>
          <Stack.Navigator>
            <Stack.Screen name="OperationManual" component={OperationManual} />
          </Stack.Navigator>
        </NavigationContainer>
      </StoreProvider>
    </Provider>,
  );

test('OperationManual: filters articles by menu and keyword', async () => {
  const standin = backend();
  await signIn(standin);
  open();
  await screen.findByText('零售订单如何录入');
  expect(screen.queryByText('扫码盘点操作说明')).not.toBeOnTheScreen();

  fireEvent.press(screen.getByText('采购下单'));
  await screen.findByText('购物车结算常见问题');
  fireEvent.changeText(screen.getByLabelText('请输入关键字'), '直配');
  await waitForElementToBeRemoved(() => screen.queryByText('购物车结算常见问题'));
  expect(screen.getByText('直配到用户如何选择服务方式')).toBeTruthy();
  expect(standin.sent('getManualMenuList')).toHaveLength(1);
});

test('OperationManual: offers a retry if the menus can’t be loaded', async () => {
  const standin = backend();
  await signIn(standin);
  standin.faults.add({ on: 'getManualMenuList', refuse: '系统繁忙', times: 1 });
  open();
  fireEvent.press(await screen.findByText('系统繁忙'));
  await screen.findByText('零售订单如何录入');
});

test('OperationManual: shows an empty list if the answers contain neither menus nor articles', async () => {
  const standin = backend();
  await signIn(standin);
  const { fetch } = standin;
  standin.fetch = request =>
    request.url.includes('getManual')
      ? Promise.resolve(Response.json({ code: 0 }))
      : fetch(request);
  open();
  await screen.findByText('暂无数据哦~');
  expect(screen.queryByText('点击重试')).not.toBeOnTheScreen();
});
