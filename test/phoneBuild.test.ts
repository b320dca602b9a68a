import { execFileSync } from 'node:child_process';

const settings = {
  NODE_ENV: 'production' as const,
  CI: '1',
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  EXPO_PUBLIC_ENV: 'test',
  EXPO_PUBLIC_WEB_TEST: 'http://portal.test',
  EXPO_PUBLIC_WECHAT_APP: 'wx1',
  EXPO_PUBLIC_WECHAT_LINK: 'https://link.test/app/',
  EXPO_PUBLIC_WECHAT_CODES: 'http://codes.test/',
  EXPO_PUBLIC_UPDATE_KEY_IOS: 'apples',
  EXPO_PUBLIC_UPDATE_KEY_ANDROID: 'robots',
  UPDATE_URL: 'https://updates.test/manifest',
};

/** The configuration of the native projects, as Expo would write them. */
function nativeProjects() {
  // Leaves out the settings of other tests.
  const otherSettings = Object.entries(process.env).filter(
    ([name]) => !name.startsWith('EXPO_PUBLIC_'),
  );
  const env = { ...Object.fromEntries(otherSettings), ...settings };
  const command = ['node_modules/expo/bin/cli', 'config', '--type', 'introspect', '--json'];
  const output = execFileSync(process.execPath, command, { env, encoding: 'utf8' });
  const { android, ios } = JSON.parse(output)._internal.modResults;
  return { manifest: JSON.stringify(android.manifest), ios, info: ios.infoPlist };
}

test('app.config.js: gives the phone projects the permissions, schemes and links that the app needs', () => {
  const { manifest, ios, info } = nativeProjects();
  const required = [
    ...['ACCESS_FINE_LOCATION', 'CAMERA', 'RECORD_AUDIO', 'READ_PHONE_STATE'],
    ...['"weixin"', '"alipays"', '"mychat"', '"portal.test"', 'robots'],
    // Some pictures are only available over plain HTTP.
    '"android:usesCleartextTraffic":"true"',
  ];
  expect(required.filter(name => !manifest.includes(name))).toEqual([]);
  expect(info.NSAppTransportSecurity).toEqual({ NSAllowsArbitraryLoads: true });
  expect(info.LSApplicationQueriesSchemes).toEqual(
    expect.arrayContaining(['weixin', 'weixinULAPI', 'alipays', 'itms-apps']),
  );
  expect(info.CFBundleURLTypes[0].CFBundleURLSchemes).toEqual(
    expect.arrayContaining(['mychat', 'wx1']),
  );
  // The store refuses an app without a reason for each permission that its packages could use.
  const reasons = ['Camera', 'Microphone', 'LocationWhenInUse', 'PhotoLibraryAdd'];
  expect(reasons.filter(name => !info[`NS${name}UsageDescription`])).toEqual([]);
  expect(ios.entitlements['com.apple.developer.associated-domains']).toEqual([
    'applinks:portal.test',
    'applinks:link.test',
  ]);
  expect(ios.expoPlist.EXUpdatesRequestHeaders).toEqual({ 'expo-channel-name': 'apples' });
});
