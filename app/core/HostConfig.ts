import { Platform } from 'react-native';
import { settings } from './settings';

const web = Platform.OS === 'web';

/** A browser may only call its own server, which hands each role on to its back end. */
const host = (address: string, role: string) => (web ? role : address);

/** A browser without a web site of its own is shown the stand-in's. */
const portalSite =
  settings.portalSite || (web ? `${globalThis.location?.origin}/kdvapi/portal` : '');
const annualSite =
  settings.annualSite || (web ? `${globalThis.location?.origin}/kdvapi/annual/` : '');

export const HostConfig = {
  dev: settings.dev,
  kdvhost: host(settings.kdvhost, '/kdvapi'),
  /** Without a picture host of its own, the main back end has the pictures. */
  imagehost: settings.imagehost || host(settings.kdvhost, '/kdvapi'),
  dmshost: host(settings.dmshost, '/dmsapi'),
  rqkhost: host(settings.rqkhost, '/rqkhost'),
  pwxhost: host(settings.pwxhost, '/pwxhost'),
  coshost: host(settings.pwxhost, '/coshost'),
  /** Ends in "/": pages and calls follow without one. */
  shophost: host(settings.shophost, '/shophost/'),
  portalSite,
  ladingLink: settings.ladingLink || `${portalSite}/#/lading`,
  /** The page that shows a delivery's route; without it the delivery is shown alone. */
  routePageBase: settings.routePageBase || (web ? `${globalThis.location?.origin}/kdvapi` : ''),
  /** The page that shows how far the return of a damaged machine is; without it only its name is shown. */
  defectstatushost:
    settings.defectstatushost || (web ? `${globalThis.location?.origin}/kdvapi` : ''),
  /** Of the reports on a year, by the names of their pages; both end in "/". */
  annualSites: {
    annualReport: annualSite,
    reportOfAnnual: settings.storeAnnualSite || annualSite,
  },
  /** The partner's shop in the cloud; its pages and its files lie below it. */
  cloudShop:
    settings.cloudShop.site || (web ? `${globalThis.location?.origin}/kdvapi/cloud-shop` : ''),
  maphost: host(settings.maphost, '/mapapi'),
  mapTiles: settings.mapTiles || (web ? '/mapapi/tile?x={x}&y={y}&z={z}' : ''),

  /** A product's picture, by the number that the gateway knows it by. */
  productPicture: (productCode: string | number = '') =>
    `${HostConfig.kdvhost}/product/pic.nd?productId=${productCode}`,

  /** A picture by the path under which the main back end keeps it, with its first slash or without. */
  storedPicture: (path = '') => `${HostConfig.kdvhost}/${path.replace(/^\//, '')}`,

  splicingImageUrl(picture: {
    productId?: string | number;
    model?: string;
    size?: string | number;
    pictureName?: string;
  }) {
    // Without a phone address (a browser against its own server) the role path serves as well.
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
