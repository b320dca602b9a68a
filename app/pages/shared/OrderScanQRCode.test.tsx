import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen, waitFor } from '@testing-library/react-native';
import { StoreProvider } from 'easy-peasy';
import { View } from 'react-native';
import { press } from '../../../test/gestures';
import { MainApiClient } from '../../api';
import { scan } from '../../ComponentLibrary';
import { NavigationService, navigator } from '../../core/NavigationService';
import { store } from '../../core/store';
import { camera, type PickedFile } from '../../platform/camera';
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

async function waitForScanner() {
  await screen.findByText('将二维码放入框内，即可自动扫描');
}

test('OrderScanQRCode: returns a code once, even if it stays in view', async () => {
  const getCode = jest.fn();
  act(() => NavigationService.navigate('OrderScanQRCode', { getCode }));
  await waitForScanner();
  act(() => {
    for (const code of ['', '690123', '690123']) inject('code', code);
  });
  await waitFor(() => expect(route()).toBe('Home'));
  expect(getCode.mock.calls).toEqual([['690123']]);
});

test('scan: resolves without a code if the user leaves the page', async () => {
  let code: Promise<string | undefined> | undefined;
  act(() => {
    code = scan();
  });
  await waitForScanner();
  act(() => NavigationService.goBack());
  expect(await code).toBeUndefined();
});

test('OrderScanQRCode: ignores the code of a picture once the user has left', async () => {
  let answer = (_code: string) => {};
  const reading = new Promise<string>(resolve => {
    answer = resolve;
  });
  jest.spyOn(camera, 'choose').mockResolvedValue([{ base64: 'a picture' } as PickedFile]);
  jest.spyOn(MainApiClient.comm_analysisCodend_POST, 'send').mockReturnValue(reading);
  const getCode = jest.fn();
  act(() => NavigationService.navigate('OrderScanQRCode', { getCode, isRetail: true }));
  await screen.findByText('相册');
  await press('相册');
  act(() => NavigationService.goBack());
  await act(async () => answer('690123'));
  expect(getCode).not.toHaveBeenCalled();
});

test('OrderScanQRCode: closes if it was opened without a callback', async () => {
  // @ts-expect-error menus and links pass no params
  act(() => NavigationService.navigate('OrderScanQRCode'));
  await waitFor(() => expect(route()).toBe('Home'));
});
