/**
 * All settings of a build. Expo replaces `process.env.EXPO_PUBLIC_…` in the bundle, so each must be written
 * out here. `.env.example` explains them. A missing setting never breaks a page; only the feature that
 * needs it is missing.
 */
const env = process.env.EXPO_PUBLIC_ENV || 'test';

const splitList = (value = '') => value.split(/[\s,]+/).filter(Boolean);

const sample = (value: string) => (env === 'production' ? '' : value);

export const settings = {
  env,
  /** Uses test versions of external pages, collectors and update keys. */
  dev: env !== 'production',
  appName: process.env.EXPO_PUBLIC_APP_NAME || '经销商门户',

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

  portalSite: process.env.EXPO_PUBLIC_PORTAL_SITE ?? '',
  routePageBase: process.env.EXPO_PUBLIC_ROUTE_PAGE_BASE ?? '',
  defectstatushost: process.env.EXPO_PUBLIC_DEFECT_STATUS_HOST ?? '',
  campaignOrigins: splitList(process.env.EXPO_PUBLIC_CAMPAIGN_ORIGINS),
  mallHosts: splitList(process.env.EXPO_PUBLIC_MALL_HOSTS),
  mallRecycling: process.env.EXPO_PUBLIC_MALL_RECYCLING || sample('api/velmora/recycling'),
  payeeDocument: process.env.EXPO_PUBLIC_PAYEE_DOCUMENT ?? '',

  cloudShop: {
    site: process.env.EXPO_PUBLIC_CLOUD_SHOP_SITE ?? '',
    key: process.env.EXPO_PUBLIC_CLOUD_SHOP_KEY ?? '',
    signingKey: process.env.EXPO_PUBLIC_CLOUD_SHOP_SIGNING_KEY ?? '',
    avatar: process.env.EXPO_PUBLIC_CLOUD_SHOP_AVATAR ?? '',
    thumbnail: process.env.EXPO_PUBLIC_CLOUD_SHOP_THUMBNAIL ?? '',
  },

  dashboardSite: process.env.EXPO_PUBLIC_DASHBOARD_SITE ?? '',
  dashboards: {
    store: process.env.EXPO_PUBLIC_DASHBOARD_STORE ?? '',
    specialStore: process.env.EXPO_PUBLIC_DASHBOARD_SPECIAL_STORE ?? '',
    inventory: process.env.EXPO_PUBLIC_DASHBOARD_INVENTORY ?? '',
  },
  annualSite: process.env.EXPO_PUBLIC_ANNUAL_SITE ?? '',
  storeAnnualSite: process.env.EXPO_PUBLIC_STORE_ANNUAL_SITE ?? '',
  ladingLink: process.env.EXPO_PUBLIC_LADING_LINK ?? '',
  posterSample: process.env.EXPO_PUBLIC_POSTER_SAMPLE ?? '',
  terminalSite: process.env.EXPO_PUBLIC_TERMINAL_SITE ?? '',
  storeFlow: process.env.EXPO_PUBLIC_STORE_FLOW ?? '',
  hotlines: {
    service: process.env.EXPO_PUBLIC_HOTLINE_SERVICE || sample('0000-00000000'),
    complaints: process.env.EXPO_PUBLIC_HOTLINE_COMPLAINTS || sample('0000-00000001'),
    logistics: process.env.EXPO_PUBLIC_HOTLINE_LOGISTICS || sample('0000000000'),
  },

  wechatApp: process.env.EXPO_PUBLIC_WECHAT_APP ?? '',
  wechatLink: process.env.EXPO_PUBLIC_WECHAT_LINK ?? '',
  mallProgram: process.env.EXPO_PUBLIC_MALL_PROGRAM ?? '',
  wechatBuyer: process.env.EXPO_PUBLIC_WECHAT_BUYER ?? '',
  productProgram: process.env.EXPO_PUBLIC_PRODUCT_PROGRAM ?? '',
  productPage: process.env.EXPO_PUBLIC_PRODUCT_PAGE ?? '',

  pictureSite: process.env.EXPO_PUBLIC_PICTURE_SITE ?? '',
  addressScene: process.env.EXPO_PUBLIC_ADDRESS_SCENE ?? '',

  passwordKey: process.env.EXPO_PUBLIC_PASSWORD_KEY || '0123456789abcdef',

  wechatCodes: process.env.EXPO_PUBLIC_WECHAT_CODES ?? '',
  productCodes: process.env.EXPO_PUBLIC_PRODUCT_CODES ?? '',

  reviewAccount: process.env.EXPO_PUBLIC_REVIEW_ACCOUNT || '8174305',

  pageViewCollector: process.env.EXPO_PUBLIC_PAGEVIEW_COLLECTOR ?? '',
  pageViewSite: process.env.EXPO_PUBLIC_PAGEVIEW_SITE ?? '',

  mapKeyIos: process.env.EXPO_PUBLIC_MAP_KEY_IOS ?? '',
  mapKeyAndroid: process.env.EXPO_PUBLIC_MAP_KEY_ANDROID ?? '',
  maphost: process.env.EXPO_PUBLIC_MAPHOST ?? '',
  mapKeyWeb: process.env.EXPO_PUBLIC_MAP_KEY_WEB ?? '',
  mapTiles: process.env.EXPO_PUBLIC_MAP_TILES ?? '',

  updateKeyIos: process.env.EXPO_PUBLIC_UPDATE_KEY_IOS ?? '',
  updateKeyAndroid: process.env.EXPO_PUBLIC_UPDATE_KEY_ANDROID ?? '',
};
