import { NavigationContainer } from '@react-navigation/native';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { StoreProvider } from 'easy-peasy';
import type { ComponentProps } from 'react';
import { store } from '../../core/store';
import { BareWebView } from '../../platform/WebView';
import { WebPage } from './WebPage';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useRoute: () => ({ params: {} }),
  useNavigation: () => ({ addListener: () => () => {}, isFocused: () => true }),
}));

const show = (props: ComponentProps<typeof WebPage>) =>
  render(
    <NavigationContainer>
      <StoreProvider store={store}>
        <WebPage title="云店" {...props} />
      </StoreProvider>
    </NavigationContainer>,
  );

test('WebPage: ignores messages from other sites', () => {
  const onMessage = jest.fn();
  show({
    url: 'https://shop.example/start',
    trusted: { origin: 'https://shop.example', script: 'login("token")', onMessage },
  });
  const sendMessage = (url: string) =>
    fireEvent(screen.UNSAFE_getByType(BareWebView), 'message', { nativeEvent: { data: url, url } });
  sendMessage('https://shop.example/cart');
  sendMessage('https://shop.example.elsewhere.example/');
  sendMessage('about:blank');
  expect(onMessage.mock.calls.map(([text]) => text)).toEqual(['https://shop.example/cart']);
});

test('WebPage: opens only web addresses', () => {
  show({ url: 'file:///data/data/app/databases' });
  expect(screen.getByText('无法打开该网页')).toBeTruthy();
  expect(screen.UNSAFE_queryByType(BareWebView)).toBeNull();
});

test("WebPage: offers a retry if the address can't be loaded", async () => {
  const url = jest
    .fn()
    .mockRejectedValueOnce(new Error('合同不存在'))
    .mockResolvedValue('https://sign.example');
  show({ url });
  fireEvent.press(await screen.findByText('合同不存在'));
  await screen.findByLabelText('返回');
  expect(url).toHaveBeenCalledTimes(2);
});
