const { readdirSync, readFileSync } = require('node:fs');
const { withAndroidManifest, withExpoPlist } = require('expo/config-plugins');
const { version } = require('./package.json');

const { env } = process;
// Nobody could sign in: the toolkit takes "$…" in ".env" for the name of another setting, and cuts it out.
if (env.EXPO_PUBLIC_PASSWORD_KEY && env.EXPO_PUBLIC_PASSWORD_KEY.length !== 16)
  throw new Error('EXPO_PUBLIC_PASSWORD_KEY must have 16 characters; write "\\$" for a "$"');

/** The settings that the example leaves empty are those that a release can't do without. */
function tellMissing() {
  const example = readFileSync(`${__dirname}/.env.example`, 'utf8');
  const needed = [...example.matchAll(/^(EXPO_PUBLIC_\w+)=$/gm)].map(([, name]) => name);
  const missing = needed.filter(name => !env[name]);
  if (missing.length) console.warn(`A release build without these settings: ${missing.join(', ')}`);
  // The configuration is read again and again, also by child processes.
  env.TOLD_MISSING = '1';
}
if (env.EXPO_PUBLIC_ENV === 'production' && !env.TOLD_MISSING) tellMissing();

const icon = './app/images/icon.png';

/** Why the app asks; the stores want an example of each use. */
const why = {
  camera: '用于扫码和拍照，例如扫描商品条码、拍摄门店照片',
  album: '用于选择和保存图片，例如上传送货凭证、保存商品海报',
  recording: '用于录制视频，例如拍摄产品故障时录下声音',
  position: '用于门店打卡和填写地址，例如拜访签到时确认您在门店',
};

/** Other apps that pages lead to: for payment, to the stores and to write or call. */
const otherApps = ['weixin', 'alipays', 'alipay', 'market', 'tel', 'sms', 'mailto'];
const otherIosApps = [
  'weixin',
  'weixinULAPI',
  'weixinURLParamsAPI',
  'alipays',
  'alipay',
  'itms-apps',
];

const hostOf = (address = '') => /^https?:\/\/([^/:?#]+)/.exec(address)?.[1];
/** Links to this site open the app. */
const website = hostOf(env[`EXPO_PUBLIC_WEB_${(env.EXPO_PUBLIC_ENV || 'test').toUpperCase()}`]);
/** WeChat comes back through a link, too. */
const linked = [...new Set([website, hostOf(env.EXPO_PUBLIC_WECHAT_LINK)])].filter(Boolean);

/** The site's front page and the app's own: all else there, such as a newer app, is for the browser. */
function linkedPaths() {
  const pages = `${__dirname}/app/pages`;
  const files = readdirSync(pages, { recursive: true }).filter(file => file.endsWith('routes.ts'));
  const routes = files.map(file => readFileSync(`${pages}/${file}`, 'utf8')).join('\n');
  const names = [...routes.matchAll(/^ {2}(\w+):/gm)].map(([, name]) => name);
  return ['', ...names].map(name => ({ path: `/${name}` }));
}

const withManifest = config =>
  withAndroidManifest(config, manifest => {
    const [{ intent: asked }] = manifest.modResults.manifest.queries;
    for (const scheme of otherApps) {
      const action = [{ $: { 'android:name': 'android.intent.action.VIEW' } }];
      const data = [{ $: { 'android:scheme': scheme } }];
      // The manifest may be one that an earlier run has written.
      if (!asked.some(known => known.data?.[0].$['android:scheme'] === scheme))
        asked.push({ action, data });
    }
    const [application] = manifest.modResults.manifest.application;
    // Some pictures have addresses with plain HTTP.
    application.$['android:usesCleartextTraffic'] = 'true';
    return manifest;
  });

const channel = key => ({ 'expo-channel-name': key || '' });
/** The two systems have update channels of their own, and the configuration knows but one. */
const withIosChannel = config =>
  withExpoPlist(config, plist => {
    plist.modResults.EXUpdatesRequestHeaders = channel(env.EXPO_PUBLIC_UPDATE_KEY_IOS);
    return plist;
  });

/** @type {import('expo/config').ExpoConfig} */
module.exports = {
  name: env.EXPO_PUBLIC_APP_NAME || '经销商门户',
  slug: 'dealer-portal',
  version,
  icon,
  scheme: 'mychat',
  orientation: 'portrait',
  platforms: ['android', 'ios', 'web'],
  android: {
    package: env.ANDROID_PACKAGE || 'com.example.dealerportal',
    adaptiveIcon: { foregroundImage: icon, backgroundColor: '#00AAA6' },
    versionCode: Number(env.BUILD_NUMBER) || 1,
    // The academy knows its people by their phones; everything else comes with the plugins.
    permissions: ['android.permission.READ_PHONE_STATE'],
    // Pictures come through the system's own chooser; the store refuses apps that ask for more than they use.
    blockedPermissions: [
      'android.permission.READ_MEDIA_VISUAL_USER_SELECTED',
      'android.permission.SYSTEM_ALERT_WINDOW',
    ],
    intentFilters: website && [
      {
        action: 'VIEW',
        autoVerify: true,
        category: ['BROWSABLE', 'DEFAULT'],
        data: [{ scheme: 'https', host: website }, ...linkedPaths()],
      },
    ],
    googleServicesFile: env.GOOGLE_SERVICES_FILE || undefined,
  },
  ios: {
    bundleIdentifier: env.IOS_BUNDLE_ID || 'com.example.dealerportal',
    buildNumber: env.BUILD_NUMBER || '1',
    // WeChat answers to its own id for this app.
    scheme: env.EXPO_PUBLIC_WECHAT_APP || undefined,
    associatedDomains: linked.map(host => `applinks:${host}`),
    // Passwords and sessions are all that is encrypted.
    config: { usesNonExemptEncryption: false },
    // Why the toolkit reads what the store wants reasons for: its own settings, files, clock and disk space.
    privacyManifests: {
      NSPrivacyAccessedAPITypes: Object.entries({
        UserDefaults: 'CA92.1',
        FileTimestamp: 'C617.1',
        SystemBootTime: '35F9.1',
        DiskSpace: 'E174.1',
      }).map(([category, reason]) => ({
        NSPrivacyAccessedAPIType: `NSPrivacyAccessedAPICategory${category}`,
        NSPrivacyAccessedAPITypeReasons: [reason],
      })),
    },
    infoPlist: {
      CFBundleDevelopmentRegion: 'zh_CN',
      LSApplicationQueriesSchemes: otherIosApps,
      // As the toolkit has it, but with the delegate's name as its class bears it: else the app stays black.
      UIApplicationSceneManifest: {
        UIApplicationSupportsMultipleScenes: false,
        UISceneConfigurations: {
          UIWindowSceneSessionRoleApplication: [
            {
              UISceneConfigurationName: 'Default Configuration',
              UISceneDelegateClassName: 'SceneDelegate',
            },
          ],
        },
      },
      // Some pictures have addresses with plain HTTP.
      NSAppTransportSecurity: { NSAllowsArbitraryLoads: true },
    },
  },
  web: { bundler: 'metro', output: 'single', lang: 'zh-CN', favicon: icon },
  runtimeVersion: { policy: 'appVersion' },
  updates: env.UPDATE_URL
    ? {
        url: env.UPDATE_URL,
        requestHeaders: channel(env.EXPO_PUBLIC_UPDATE_KEY_ANDROID),
        // The app looks by itself, and asks the user before it takes one.
        checkAutomatically: 'ON_ERROR_RECOVERY',
      }
    : { enabled: false },
  plugins: [
    ['expo-notifications', { icon: './app/images/notification.png', color: '#00AAA6' }],
    'expo-video',
    ['expo-secure-store', { faceIDPermission: false }],
    ['expo-splash-screen', { image: './app/images/splash.png', imageWidth: 112 }],
    ['expo-camera', { cameraPermission: why.camera, microphonePermission: why.recording }],
    [
      'expo-image-picker',
      {
        cameraPermission: why.camera,
        photosPermission: why.album,
        microphonePermission: why.recording,
      },
    ],
    [
      'expo-media-library',
      {
        photosPermission: why.album,
        savePhotosPermission: why.album,
        granularPermissions: [],
      },
    ],
    [
      'expo-location',
      {
        locationWhenInUsePermission: why.position,
        locationAlwaysPermission: false,
        locationAlwaysAndWhenInUsePermission: false,
        motionUsagePermission: false,
        locationFullAccuracyPermission: false,
      },
    ],
    withManifest,
    ...(env.UPDATE_URL ? [withIosChannel] : []),
  ],
};
