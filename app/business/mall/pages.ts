import { originOf } from '../../components/screen/origins';
import { HostConfig } from '../../core/HostConfig';
import { isWeb } from '../../core/PlatformFlags';
import { settings } from '../../core/settings';
import type { UserModelState } from '../../core/store';

/**
 * The whole address of a page of the mall. A browser asks the mall below the portal's own address, but
 * lets its pages keep nothing there: where the mall's own is known, they are shown from it.
 */
export const mallPage = (path = '') =>
  isWeb
    ? new URL((settings.shophost || HostConfig.shophost) + path, location.href).href
    : HostConfig.shophost + path;

type Session = Pick<UserModelState, 'shopAccessToken' | 'shopMsid'>;

/** One of the mall's pages with the shop's session, which no other site gets to see. */
export function withSession(address: string, { shopAccessToken, shopMsid }: Session) {
  const site = mallPage();
  const own = originOf(address) === originOf(site) && address.startsWith(site);
  if (!site || !own) return { url: address };
  const [token, msid] = [shopAccessToken, shopMsid].map(encodeURIComponent);
  const kept = JSON.stringify({ rawData: shopAccessToken });
  return {
    url: `${address}${address.includes('?') ? '&' : '?'}accessToken=${token}&msid=${msid}`,
    trusted: {
      origin: originOf(site) ?? '',
      script: `localStorage.setItem('accessToken', ${JSON.stringify(kept)});
        document.cookie = ${JSON.stringify(`msid=${shopMsid}`)};`,
    },
  };
}
