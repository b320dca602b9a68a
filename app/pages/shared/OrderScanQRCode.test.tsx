import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen, waitFor } from '@testing-library/react-native';
import { StoreProvider } from 'easy-peasy';
import { View } from 'react-native';
import { scan } from '../../ComponentLibrary';
import { NavigationService, navigator } from '../../core/NavigationService';
import { store } from '../../core/store';
import { inject } from '../../platform/inject';
import OrderScanQRCode from './OrderScanQRCode';

jest.mock('../../platform/permissions', () => ({
  permissions: { check: async () => 'granted' },
}));
jest.mock('expo-camera', () => ({ CameraView: () => null }));

const Stack = createNativeStackNavigator();
const route = () => navigator.getCurrentRoute()?.name;

beforeEach(() => {
  render(
    <StoreProvider store={store}>
      <NavigationContainer ref={navigator}>
        <Stack.Navigator>
          <Stack.Screen name="Home" component={View} />
          <Stack.Screen name="OrderScanQRCode" component={OrderScanQRCode} />
        </Stack.Navigator>
      </NavigationContainer>
    </StoreProvider>,
  );
});

async function opened() {
  await screen.findByText('将二维码放入框内，即可自动扫描');
}

test('a code that stays in view is handed over once, and the page closes once', async () => {
  const getCode = jest.fn();
  act(() => NavigationService.navigate('OrderScanQRCode', { getCode }));
  await opened();
  act(() => {
    for (const seen of ['', '690123', '690123']) inject('code', seen);
  });
  await waitFor(() => expect(route()).toBe('Home'));
  expect(getCode.mock.calls).toEqual([['690123']]);
});

test('whoever leaves the camera has no code, but the question is answered', async () => {
  let code: Promise<string | undefined> | undefined;
  act(() => {
    code = scan();
  });
  await opened();
  act(() => NavigationService.goBack());
  expect(await code).toBeUndefined();
});

test('a page without anybody to take the code goes back', async () => {
  act(() => NavigationService.navigate('OrderScanQRCode'));
  await waitFor(() => expect(route()).toBe('Home'));
});
