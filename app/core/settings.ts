/**
 * All settings of a build. Expo replaces `process.env.EXPO_PUBLIC_…` in the bundle, so each must be written
 * out here. `.env.example` explains them. A missing setting never breaks a page; only the feature that
 * needs it is missing.
 */
const env = process.env.EXPO_PUBLIC_ENV || 'test';

const splitList = (value = '') => value.split(/[\s,]+/).filter(Boolean);

const sample = (value: string) => (env === 'production' ? '' : value);

export const settings = {
  /** "development", "test", "prepub" or "production": chooses the web domain for links. */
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

  /** The web site of the portal, with explanations of permissions and the manuals. */
  portalSite: process.env.EXPO_PUBLIC_PORTAL_SITE ?? '',
  /** The site of the logistics, which shows the route of a delivery. */
  routePageBase: process.env.EXPO_PUBLIC_ROUTE_PAGE_BASE ?? '',
  /** The site that shows the status of a returned defective machine. */
  defectstatushost: process.env.EXPO_PUBLIC_DEFECT_STATUS_HOST ?? '',
  /** The origins ("https://…") whose campaign pages may be opened by scanning a code. */
  campaignOrigins: splitList(process.env.EXPO_PUBLIC_CAMPAIGN_ORIGINS),
  /** Host names whose pictures are requested with the session of the mall. */
  mallHosts: splitList(process.env.EXPO_PUBLIC_MALL_HOSTS),
  /** The path in the mall where the shops' disposal of old appliances is stored. */
  mallRecycling: process.env.EXPO_PUBLIC_MALL_RECYCLING || sample('api/velmora/recycling'),
  /** A document that shops fill in before they enter who gets their invoices. */
  payeeDocument: process.env.EXPO_PUBLIC_PAYEE_DOCUMENT ?? '',

  /** The cloud shop of the partner: its site, and the keys that sign uploaded files. */
  cloudShop: {
    site: process.env.EXPO_PUBLIC_CLOUD_SHOP_SITE ?? '',
    key: process.env.EXPO_PUBLIC_CLOUD_SHOP_KEY ?? '',
    signingKey: process.env.EXPO_PUBLIC_CLOUD_SHOP_SIGNING_KEY ?? '',
    /** Default pictures for visitors, and for shared pages. */
    avatar: process.env.EXPO_PUBLIC_CLOUD_SHOP_AVATAR ?? '',
    thumbnail: process.env.EXPO_PUBLIC_CLOUD_SHOP_THUMBNAIL ?? '',
  },

  /** The site of the dashboards, and the id of each dashboard. */
  dashboardSite: process.env.EXPO_PUBLIC_DASHBOARD_SITE ?? '',
  dashboards: {
    store: process.env.EXPO_PUBLIC_DASHBOARD_STORE ?? '',
    specialStore: process.env.EXPO_PUBLIC_DASHBOARD_SPECIAL_STORE ?? '',
    inventory: process.env.EXPO_PUBLIC_DASHBOARD_INVENTORY ?? '',
  },
  /** The site of the annual reports. Test builds have another one for specialty stores. */
  annualSite: process.env.EXPO_PUBLIC_ANNUAL_SITE ?? '',
  storeAnnualSite: process.env.EXPO_PUBLIC_STORE_ANNUAL_SITE ?? '',
  /** The page of the signing service where dealers switch on automatic signing of powers of attorney. */
  ladingLink: process.env.EXPO_PUBLIC_LADING_LINK ?? '',
  /** The template for the posters of stores. */
  posterSample: process.env.EXPO_PUBLIC_POSTER_SAMPLE ?? '',
  /** The web app of the terminal system, with the tasks of regional staff. */
  terminalSite: process.env.EXPO_PUBLIC_TERMINAL_SITE ?? '',
  /** The key of the process in which new stores are approved. */
  storeFlow: process.env.EXPO_PUBLIC_STORE_FLOW ?? '',
  /** Phone numbers for dealers. Test builds have invented ones. */
  hotlines: {
    service: process.env.EXPO_PUBLIC_HOTLINE_SERVICE || sample('0000-00000000'),
    complaints: process.env.EXPO_PUBLIC_HOTLINE_COMPLAINTS || sample('0000-00000001'),
    logistics: process.env.EXPO_PUBLIC_HOTLINE_LOGISTICS || sample('0000000000'),
  },

  /** The id of the app at WeChat, the link that returns to the app, and the mini program of the mall. */
  wechatApp: process.env.EXPO_PUBLIC_WECHAT_APP ?? '',
  wechatLink: process.env.EXPO_PUBLIC_WECHAT_LINK ?? '',
  mallProgram: process.env.EXPO_PUBLIC_MALL_PROGRAM ?? '',
  /** The WeChat user named in orders whose goods go directly from the maker to a distributor. */
  wechatBuyer: process.env.EXPO_PUBLIC_WECHAT_BUYER ?? '',
  /** The mini program that shows single products, and the page for users who can't open it. */
  productProgram: process.env.EXPO_PUBLIC_PRODUCT_PROGRAM ?? '',
  productPage: process.env.EXPO_PUBLIC_PRODUCT_PAGE ?? '',

  /**
   * The address of larger pictures that are not part of the app. Default: the gallery on the host for
   * pictures.
   */
  pictureSite: process.env.EXPO_PUBLIC_PICTURE_SITE ?? '',
  /** The id for requests to the terminal system that recognise addresses. */
  addressScene: process.env.EXPO_PUBLIC_ADDRESS_SCENE ?? '',

  /** 16 characters. The back end decrypts login and pay passwords with the same key. */
  passwordKey: process.env.EXPO_PUBLIC_PASSWORD_KEY || '0123456789abcdef',

  /** The beginnings of the links in WeChat codes, and in the codes on the products of the maker. */
  wechatCodes: process.env.EXPO_PUBLIC_WECHAT_CODES ?? '',
  productCodes: process.env.EXPO_PUBLIC_PRODUCT_CODES ?? '',

  /** The account with which the app stores review the app. It can sign in on any phone. */
  reviewAccount: process.env.EXPO_PUBLIC_REVIEW_ACCOUNT || '8174305',

  pageViewCollector: process.env.EXPO_PUBLIC_PAGEVIEW_COLLECTOR ?? '',
  pageViewSite: process.env.EXPO_PUBLIC_PAGEVIEW_SITE ?? '',

  mapKeyIos: process.env.EXPO_PUBLIC_MAP_KEY_IOS ?? '',
  mapKeyAndroid: process.env.EXPO_PUBLIC_MAP_KEY_ANDROID ?? '',
  /** The web services of the map provider, and the 32-digit key for them. */
  maphost: process.env.EXPO_PUBLIC_MAPHOST ?? '',
  mapKeyWeb: process.env.EXPO_PUBLIC_MAP_KEY_WEB ?? '',
  /** The address of the map tiles, with {x}, {y} and {z}. */
  mapTiles: process.env.EXPO_PUBLIC_MAP_TILES ?? '',

  updateKeyIos: process.env.EXPO_PUBLIC_UPDATE_KEY_IOS ?? '',
  updateKeyAndroid: process.env.EXPO_PUBLIC_UPDATE_KEY_ANDROID ?? '',
};
