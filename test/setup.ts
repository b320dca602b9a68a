// Replaces the native modules that don't exist in tests.
const backEndPaths = {
  KDV: 'kdvapi',
  DMS: 'dmsapi',
  RQK: 'rqkhost',
  PWX: 'pwxhost',
  SHOP: 'shophost/',
  MAP: 'mapapi',
};
for (const [name, path] of Object.entries(backEndPaths)) {
  process.env[`EXPO_PUBLIC_${name}HOST`] = `http://portal.test/${path}`;
}

jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);
jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('react-native-webview', () => {
  const { createElement, forwardRef, useImperativeHandle } = require('react');
  const { View } = require('react-native');
  const methods = { injectJavaScript: jest.fn(), reload: jest.fn(), goBack: jest.fn() };
  const WebView = forwardRef((props: object, ref: React.Ref<typeof methods>) => {
    useImperativeHandle(ref, () => methods);
    return createElement(View, props);
  });
  return { __esModule: true, WebView, default: WebView };
});
jest.mock('expo-video', () => ({
  useVideoPlayer: () => ({}),
  VideoView: require('react-native').View,
}));
jest.mock('expo-network', () => ({
  addNetworkStateListener() {},
  getNetworkStateAsync: async () => ({ type: 'WIFI' }),
  NetworkStateType: { NONE: 'NONE' },
}));
jest.mock('expo-intent-launcher', () => ({ startActivityAsync: async () => {} }));
jest.mock('@react-native-documents/viewer', () => ({ viewDocument: async () => null }));
jest.mock('expo-notifications', () => {
  const listen = () => ({ remove() {} });
  return {
    addNotificationReceivedListener: listen,
    addNotificationResponseReceivedListener: listen,
    getDevicePushTokenAsync: async () => ({ data: '' }),
    getLastNotificationResponse: () => null,
    setNotificationHandler() {},
  };
});
