import { flagsOf } from './PlatformFlags';

const iphone = 'Mozilla/5.0 (iPhone; CPU iPhone OS 10_3 like Mac OS X) Version/10.0 Safari/602.1';
const android = 'Mozilla/5.0 (Linux; Android 9) Chrome/120.0 Mobile Safari/537.36';

test.each([
  ['android', {}, ['isAndroid'], 4, 'android'],
  ['ios', {}, ['isIOS'], 3, 'ios'],
  ['windows', {}, [], 2, '其他'],
  ['web', { userAgent: android }, ['isWeb', 'isAndroidWeb', 'notTerminusWeb'], 5, 'web'],
  [
    'web',
    { userAgent: iphone, vendor: 'Apple Computer, Inc.' },
    ['isWeb', 'notTerminusWeb', 'isSafari', 'isIOS10Web'],
    5,
    'web',
  ],
  [
    'web',
    { userAgent: `${android} micromessenger/8` },
    ['isWeb', 'isAndroidWeb', 'isWechat'],
    5,
    'web',
  ],
  ['web', { userAgent: 'Terminus App' }, ['isWeb'], 5, 'web'],
  ['web', { userAgent: 'Gecko Firefox/121.0' }, ['isWeb', 'notTerminusWeb', 'isFirefox'], 5, 'web'],
  [
    'web',
    { userAgent: 'CriOS/120 Mobile', vendor: 'Apple Computer, Inc.' },
    ['isWeb', 'notTerminusWeb'],
    5,
    'web',
  ],
])(
  'flagsOf: on %s with the browser %j, the flags %j are set',
  (os, browser, raised, channel, channel2) => {
    const flags = flagsOf(os, browser);
    expect(
      Object.entries(flags)
        .filter(([, value]) => value === true)
        .map(([name]) => name),
    ).toEqual(raised);
    expect(flags).toMatchObject({ channel, channel2 });
  },
);
