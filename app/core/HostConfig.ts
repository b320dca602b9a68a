import { Platform } from 'react-native';
import { settings } from './settings';

const web = Platform.OS === 'web';

/** Browsers may only call their own server, which forwards each role to its back end. */
const host = (address: string, role: string) => (web ? role : address);

/** In test builds for browsers, the stand-in's sites replace those without an address. */
const standinSite = (path: string) =>
  web && settings.dev ? globalThis.location?.origin + path : '';

const portalSite = settings.portalSite || standinSite('/kdvapi/portal');
const annualSite = settings.annualSite || standinSite('/kdvapi/annual/');

export const HostConfig = {
  dev: settings.dev,
  kdvhost: host(settings.kdvhost, '/kdvapi'),
  /** Without a host for pictures, they come from the main back end. */
  imagehost: settings.imagehost || host(settings.kdvhost, '/kdvapi'),
  dmshost: host(settings.dmshost, '/dmsapi'),
  rqkhost: host(settings.rqkhost, '/rqkhost'),
  pwxhost: host(settings.pwxhost, '/pwxhost'),
  coshost: host(settings.pwxhost, '/coshost'),
  /** Ends with "/", because the paths of pages and calls start without one. */
  shophost: host(settings.shophost, '/shophost/'),
  portalSite,
  ladingLink: settings.ladingLink || `${portalSite}/#/lading`,
  /** The page that shows the route of a delivery. Without it, only the delivery is shown. */
  routePageBase: settings.routePageBase || standinSite('/kdvapi'),
  /**
   * The page that shows the status of a returned defective machine. Without it, only the name of the status
   * is shown.
   */
  defectstatushost: settings.defectstatushost || standinSite('/kdvapi'),
  /** The sites of the annual reports, by the names of their pages. Both end with "/". */
  annualSites: {
    annualReport: annualSite,
    reportOfAnnual: settings.storeAnnualSite || annualSite,
  },
  /** The cloud shop of the partner. Its pages and files are below this address. */
  cloudShop: settings.cloudShop.site || standinSite('/kdvapi/cloud-shop'),
  maphost: host(settings.maphost, '/mapapi'),
  mapTiles: settings.mapTiles || standinSite('/mapapi/tile?x={x}&y={y}&z={z}'),

  /** The picture of a product, by its number in the gateway. */
  productPicture: (productCode: string | number = '') =>
    `${HostConfig.kdvhost}/product/pic.nd?productId=${productCode}`,

  /** A picture by its path in the main back end, with or without the first slash. */
  storedPicture: (path = '') => `${HostConfig.kdvhost}/${path.replace(/^\//, '')}`,

  splicingImageUrl(picture: {
    productId?: string | number;
    model?: string;
    size?: string | number;
    pictureName?: string;
  }) {
    // In a browser there may be no address for phones. The path of the role works, too.
    const base = settings.kdvhost || HostConfig.kdvhost;
    const { productId, model, size, pictureName } = picture;
    return `${base}/product/viewImg.api?productId=${productId || ''}&model=${model || ''}&size=${size || ''}&pictureName=${pictureName || ''}&single=`;
  },
};

export type HostRole = 'kdvhost' | 'dmshost' | 'rqkhost' | 'pwxhost' | 'coshost' | 'shophost';

export const getNetworkDomain = (environment = settings.env): string | undefined =>
  settings.webDomains[environment];

export const getCookieDomain = (environment = settings.env): string | undefined =>
  environment in settings.webDomains ? settings.cookieDomain : undefined;
