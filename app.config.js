const { existsSync, readFileSync } = require('node:fs');
const { withAndroidManifest } = require('expo/config-plugins');
const { version } = require('./package.json');

const { env } = process;
// The toolkit reads this file only after it has read the configuration.
if (existsSync(`${__dirname}/.env`)) process.loadEnvFile(`${__dirname}/.env`);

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

const camera = '用于扫码和拍照';
const album = '用于选择和保存图片';
const recording = '用于录制视频';
const position = '用于门店打卡和填写地址';

/** Some back ends speak plain HTTP only; phones refuse that unless the build allows it. */
const plainHttp = Object.entries(env).some(
  ([name, value]) => /^EXPO_PUBLIC_\w+HOST$/.test(name) && value?.startsWith('http://'),
);

const withPlainHttp = config =>
  withAndroidManifest(config, manifest => {
    const application = manifest.modResults.manifest.application?.[0];
    if (application) application.$['android:usesCleartextTraffic'] = 'true';
    return manifest;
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
    googleServicesFile: env.GOOGLE_SERVICES_FILE || undefined,
  },
  ios: {
    bundleIdentifier: env.IOS_BUNDLE_ID || 'com.example.dealerportal',
    buildNumber: env.BUILD_NUMBER || '1',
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
      ...(plainHttp && { NSAppTransportSecurity: { NSAllowsArbitraryLoads: true } }),
    },
  },
  web: { bundler: 'metro', output: 'single', lang: 'zh-CN', favicon: icon },
  runtimeVersion: { policy: 'appVersion' },
  updates: env.UPDATE_URL ? { url: env.UPDATE_URL } : { enabled: false },
  plugins: [
    'expo-notifications',
    'expo-video',
    ['expo-secure-store', { faceIDPermission: false }],
    ['expo-splash-screen', { image: './app/images/splash.png', imageWidth: 112 }],
    ['expo-camera', { cameraPermission: camera, microphonePermission: recording }],
    [
      'expo-image-picker',
      { cameraPermission: camera, photosPermission: album, microphonePermission: recording },
    ],
    [
      'expo-media-library',
      {
        photosPermission: album,
        savePhotosPermission: album,
        granularPermissions: [],
      },
    ],
    [
      'expo-location',
      {
        locationWhenInUsePermission: position,
        locationAlwaysPermission: false,
        locationAlwaysAndWhenInUsePermission: false,
        motionUsagePermission: false,
      },
    ],
    ...(plainHttp ? [withPlainHttp] : []),
  ],
};
