/**
 * Every value that a build decides. Expo writes `process.env.EXPO_PUBLIC_…` into the bundle, so
 * each must be read under its full name. `.env.example` explains them; a missing one never breaks
 * a page, it only leaves out what needs it.
 */
const env = process.env.EXPO_PUBLIC_ENV ?? 'test';

export const settings = {
  /** "development", "test", "prepub" or "production": chooses the web domain for links. */
  env,
  /** Test variants of outside pages, collectors and update keys. */
  dev: env !== 'production',
  appName: process.env.EXPO_PUBLIC_APP_NAME ?? '经销商门户',

  kdvhost: process.env.EXPO_PUBLIC_KDVHOST ?? '',
  dmshost: process.env.EXPO_PUBLIC_DMSHOST ?? '',
  rqkhost: process.env.EXPO_PUBLIC_RQKHOST ?? '',
  pwxhost: process.env.EXPO_PUBLIC_PWXHOST ?? '',
  shophost: process.env.EXPO_PUBLIC_SHOPHOST ?? '',
  imagehost: process.env.EXPO_PUBLIC_IMAGEHOST ?? '',

  webDomains: {
    development: process.env.EXPO_PUBLIC_WEB_DEVELOPMENT ?? '',
    test: process.env.EXPO_PUBLIC_WEB_TEST ?? '',
    prepub: process.env.EXPO_PUBLIC_WEB_PREPUB ?? '',
    production: process.env.EXPO_PUBLIC_WEB_PRODUCTION ?? '',
  } as Record<string, string>,
  cookieDomain: process.env.EXPO_PUBLIC_COOKIE_DOMAIN ?? '',

  /** 16 characters; the back end decrypts passwords and pay passwords with the same key. */
  passwordKey: process.env.EXPO_PUBLIC_PASSWORD_KEY ?? '0123456789abcdef',

  pageViewCollector: process.env.EXPO_PUBLIC_PAGEVIEW_COLLECTOR ?? '',
  pageViewSite: process.env.EXPO_PUBLIC_PAGEVIEW_SITE ?? '',

  mapKeyIos: process.env.EXPO_PUBLIC_MAP_KEY_IOS ?? '',
  mapKeyAndroid: process.env.EXPO_PUBLIC_MAP_KEY_ANDROID ?? '',

  updateKeyIos: process.env.EXPO_PUBLIC_UPDATE_KEY_IOS ?? '',
  updateKeyAndroid: process.env.EXPO_PUBLIC_UPDATE_KEY_ANDROID ?? '',
};
