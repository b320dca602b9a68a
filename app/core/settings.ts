/**
 * Every value that a build decides. Expo writes `process.env.EXPO_PUBLIC_…` into the bundle, so
 * each must be read under its full name. `.env.example` explains them; a missing one never breaks
 * a page, it only leaves out what needs it.
 */
const env = process.env.EXPO_PUBLIC_ENV || 'test';

const several = (value = '') => value.split(/[\s,]+/).filter(Boolean);

const sample = (value: string) => (env === 'production' ? '' : value);

export const settings = {
  /** "development", "test", "prepub" or "production": chooses the web domain for links. */
  env,
  /** Test variants of outside pages, collectors and update keys. */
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

  /** The portal's web site, whose pages explain permissions and hold the manuals. */
  portalSite: process.env.EXPO_PUBLIC_PORTAL_SITE ?? '',
  /** The logistics' own site, whose page shows the way of a delivery. */
  routePageBase: process.env.EXPO_PUBLIC_ROUTE_PAGE_BASE ?? '',
  /** The site with the status of a damaged machine's return. */
  defectstatushost: process.env.EXPO_PUBLIC_DEFECT_STATUS_HOST ?? '',
  /** "https://…" of the servers whose campaign page may be scanned. */
  campaignOrigins: several(process.env.EXPO_PUBLIC_CAMPAIGN_ORIGINS),
  /** Host names whose pictures are fetched with the mall's session. */
  mallHosts: several(process.env.EXPO_PUBLIC_MALL_HOSTS),
  /** Where the mall keeps how a shop gets rid of old appliances: a path below its address. */
  mallRecycling: process.env.EXPO_PUBLIC_MALL_RECYCLING || sample('api/velmora/recycling'),
  /** A document that shops fill in before they state who gets their invoices. */
  payeeDocument: process.env.EXPO_PUBLIC_PAYEE_DOCUMENT ?? '',

  /** The partner's shop in the cloud: its site, and what signs the files that go there. */
  cloudShop: {
    site: process.env.EXPO_PUBLIC_CLOUD_SHOP_SITE ?? '',
    key: process.env.EXPO_PUBLIC_CLOUD_SHOP_KEY ?? '',
    signingKey: process.env.EXPO_PUBLIC_CLOUD_SHOP_SIGNING_KEY ?? '',
    /** Pictures for visitors, and for what is shared, without one of their own. */
    avatar: process.env.EXPO_PUBLIC_CLOUD_SHOP_AVATAR ?? '',
    thumbnail: process.env.EXPO_PUBLIC_CLOUD_SHOP_THUMBNAIL ?? '',
  },

  /** The reporting dashboards, and the id that each of them has there. */
  dashboardSite: process.env.EXPO_PUBLIC_DASHBOARD_SITE ?? '',
  dashboards: {
    store: process.env.EXPO_PUBLIC_DASHBOARD_STORE ?? '',
    specialStore: process.env.EXPO_PUBLIC_DASHBOARD_SPECIAL_STORE ?? '',
    inventory: process.env.EXPO_PUBLIC_DASHBOARD_INVENTORY ?? '',
  },
  /** The site of the reports on a dealer's year; test builds have another one for specialty stores. */
  annualSite: process.env.EXPO_PUBLIC_ANNUAL_SITE ?? '',
  storeAnnualSite: process.env.EXPO_PUBLIC_STORE_ANNUAL_SITE ?? '',
  /** The signing service's page on which dealers have their powers of attorney signed automatically. */
  ladingLink: process.env.EXPO_PUBLIC_LADING_LINK ?? '',
  /** The poster from which stores make their own. */
  posterSample: process.env.EXPO_PUBLIC_POSTER_SAMPLE ?? '',
  /** The terminal system's web app, with the tasks of those who look after a region. */
  terminalSite: process.env.EXPO_PUBLIC_TERMINAL_SITE ?? '',
  /** Under which the main back end approves new stores. */
  storeFlow: process.env.EXPO_PUBLIC_STORE_FLOW ?? '',
  /** Telephone numbers of the service for dealers; test builds have invented ones. */
  hotlines: {
    service: process.env.EXPO_PUBLIC_HOTLINE_SERVICE || sample('0000-00000000'),
    complaints: process.env.EXPO_PUBLIC_HOTLINE_COMPLAINTS || sample('0000-00000001'),
    logistics: process.env.EXPO_PUBLIC_HOTLINE_LOGISTICS || sample('0000000000'),
  },

  /** The app's id at WeChat, the link that leads back from there, and the mall's mini program. */
  wechatApp: process.env.EXPO_PUBLIC_WECHAT_APP ?? '',
  wechatLink: process.env.EXPO_PUBLIC_WECHAT_LINK ?? '',
  mallProgram: process.env.EXPO_PUBLIC_MALL_PROGRAM ?? '',
  /** In whose name the maker takes orders that go on to distributors. */
  wechatBuyer: process.env.EXPO_PUBLIC_WECHAT_BUYER ?? '',
  /** The mini program that shows single products, and the page for those who can't open it. */
  productProgram: process.env.EXPO_PUBLIC_PRODUCT_PROGRAM ?? '',
  productPage: process.env.EXPO_PUBLIC_PRODUCT_PAGE ?? '',

  /** Where the larger pictures lie that are not in the app; the picture host's gallery without it. */
  pictureSite: process.env.EXPO_PUBLIC_PICTURE_SITE ?? '',
  /** The id with which the terminal system is asked to recognise addresses. */
  addressScene: process.env.EXPO_PUBLIC_ADDRESS_SCENE ?? '',

  /** 16 characters; the back end decrypts passwords and pay passwords with the same key. */
  passwordKey: process.env.EXPO_PUBLIC_PASSWORD_KEY || '0123456789abcdef',

  /** What links in the messenger's codes, and in those on the maker's products, begin with. */
  wechatCodes: process.env.EXPO_PUBLIC_WECHAT_CODES ?? '',
  productCodes: process.env.EXPO_PUBLIC_PRODUCT_CODES ?? '',

  /** The account with which the stores review the app; it signs in from any phone. */
  reviewAccount: process.env.EXPO_PUBLIC_REVIEW_ACCOUNT || '8174305',

  pageViewCollector: process.env.EXPO_PUBLIC_PAGEVIEW_COLLECTOR ?? '',
  pageViewSite: process.env.EXPO_PUBLIC_PAGEVIEW_SITE ?? '',

  mapKeyIos: process.env.EXPO_PUBLIC_MAP_KEY_IOS ?? '',
  mapKeyAndroid: process.env.EXPO_PUBLIC_MAP_KEY_ANDROID ?? '',
  /** The map provider's web services, and the 32-digit key that they ask for. */
  maphost: process.env.EXPO_PUBLIC_MAPHOST ?? '',
  mapKeyWeb: process.env.EXPO_PUBLIC_MAP_KEY_WEB ?? '',
  /** Where the map's pictures lie, with {x}, {y} and {z} in the address. */
  mapTiles: process.env.EXPO_PUBLIC_MAP_TILES ?? '',

  updateKeyIos: process.env.EXPO_PUBLIC_UPDATE_KEY_IOS ?? '',
  updateKeyAndroid: process.env.EXPO_PUBLIC_UPDATE_KEY_ANDROID ?? '',
};
