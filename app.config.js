const { readdirSync, readFileSync } = require('node:fs');
const { withAndroidManifest, withExpoPlist } = require('expo/config-plugins');
const { version } = require('./package.json');

const { env } = process;
// With a wrong key nobody could sign in. Expo replaces "$…" in ".env" by another setting's value.
if (env.EXPO_PUBLIC_PASSWORD_KEY && env.EXPO_PUBLIC_PASSWORD_KEY.length !== 16)
  throw new Error('EXPO_PUBLIC_PASSWORD_KEY must have 16 characters; write "\\$" for a "$"');

/** Warns about missing settings. A release needs all those that `.env.example` leaves empty. */
function warnAboutMissing() {
  const example = readFileSync(`${__dirname}/.env.example`, 'utf8');
  const required = [...example.matchAll(/^(EXPO_PUBLIC_\w+)=$/gm)].map(([, name]) => name);
  const missing = required.filter(name => !env[name]);
  if (missing.length) console.warn(`A release build without these settings: ${missing.join(', ')}`);
  // Expo reads this file several times, also in child processes, but the warning should appear once.
  env.WARNED_ABOUT_MISSING = '1';
}
if (env.EXPO_PUBLIC_ENV === 'production' && !env.WARNED_ABOUT_MISSING) warnAboutMissing();

const icon = './app/images/icon.png';

/** The reasons shown with permission requests. The app stores want an example in each. */
const reasons = {
  camera: '用于扫码和拍照，例如扫描商品条码、拍摄门店照片',
  album: '用于选择和保存图片，例如上传送货凭证、保存商品海报',
  recording: '用于录制视频，例如拍摄产品故障时录下声音',
  position: '用于门店打卡和填写地址，例如拜访签到时确认您在门店',
};

/** Schemes of other apps that the app opens: payment, app stores, phone, messages and mail. */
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
/** WeChat returns to the app through a link, too. */
const linkedHosts = [...new Set([website, hostOf(env.EXPO_PUBLIC_WECHAT_LINK)])].filter(Boolean);

/** The site's home page and the app's own pages. Other paths, such as downloads, open in the browser. */
function linkedPaths() {
  const pages = `${__dirname}/app/pages`;
  const files = readdirSync(pages, { recursive: true }).filter(file => file.endsWith('routes.ts'));
  const routes = files.map(file => readFileSync(`${pages}/${file}`, 'utf8')).join('\n');
  const names = [...routes.matchAll(/^ {2}(\w+):/gm)].map(([, name]) => name);
  return ['', ...names].map(name => ({ path: `/${name}` }));
}

const withManifest = config =>
  withAndroidManifest(config, manifest => {
    const [{ intent: queries }] = manifest.modResults.manifest.queries;
    for (const scheme of otherApps) {
      const action = [{ $: { 'android:name': 'android.intent.action.VIEW' } }];
      const data = [{ $: { 'android:scheme': scheme } }];
      // An earlier run may have written it already.
      if (!queries.some(query => query.data?.[0].$['android:scheme'] === scheme))
        queries.push({ action, data });
    }
    const [application] = manifest.modResults.manifest.application;
    // Some pictures are only available over plain HTTP.
    application.$['android:usesCleartextTraffic'] = 'true';
    return manifest;
  });

const channel = key => ({ 'expo-channel-name': key || '' });
/** Expo's configuration has one update channel, which is Android's. This sets the one for iPhones. */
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
    // The training academy identifies users by their phone. The plugins add all other permissions.
    permissions: ['android.permission.READ_PHONE_STATE'],
    // The system's picture chooser needs no permission. The store refuses apps that request unused ones.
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
    // WeChat returns to the app through this scheme: the app's id at WeChat.
    scheme: env.EXPO_PUBLIC_WECHAT_APP || undefined,
    associatedDomains: linkedHosts.map(host => `applinks:${host}`),
    // The app only encrypts passwords and sessions.
    config: { usesNonExemptEncryption: false },
    // Apple's codes for the reasons why Expo reads these.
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
      // Expo's default, but with the real name of the delegate's class. Otherwise the app stays black.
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
      // Some pictures are only available over plain HTTP.
      NSAppTransportSecurity: { NSAllowsArbitraryLoads: true },
    },
  },
  web: { bundler: 'metro', output: 'single', lang: 'zh-CN', favicon: icon },
  runtimeVersion: { policy: 'appVersion' },
  updates: env.UPDATE_URL
    ? {
        url: env.UPDATE_URL,
        requestHeaders: channel(env.EXPO_PUBLIC_UPDATE_KEY_ANDROID),
        // The app checks for updates itself, see `app/business/update`.
        checkAutomatically: 'ON_ERROR_RECOVERY',
      }
    : { enabled: false },
  plugins: [
    ['expo-notifications', { icon: './app/images/notification.png', color: '#00AAA6' }],
    'expo-video',
    ['expo-secure-store', { faceIDPermission: false }],
    ['expo-splash-screen', { image: './app/images/splash.png', imageWidth: 112 }],
    ['expo-camera', { cameraPermission: reasons.camera, microphonePermission: reasons.recording }],
    [
      'expo-image-picker',
      {
        cameraPermission: reasons.camera,
        photosPermission: reasons.album,
        microphonePermission: reasons.recording,
      },
    ],
    [
      'expo-media-library',
      {
        photosPermission: reasons.album,
        savePhotosPermission: reasons.album,
        granularPermissions: [],
      },
    ],
    [
      'expo-location',
      {
        locationWhenInUsePermission: reasons.position,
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
