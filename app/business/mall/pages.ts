import { originOf } from '../../components/screen/origins';
import { HostConfig } from '../../core/HostConfig';
import { isWeb } from '../../core/PlatformFlags';
import { settings } from '../../core/settings';
import type { UserModelState } from '../../core/store';

/**
 * The full address of a page of the mall. Browsers send requests to the mall through the portal's
 * own address, but pages from there can't store anything. They are therefore loaded from the mall
 * itself, if its address is set.
 */
export const mallPage = (path = '') =>
  isWeb
    ? new URL((settings.shophost || HostConfig.shophost) + path, location.href).href
    : HostConfig.shophost + path;

type Session = Pick<UserModelState, 'shopAccessToken' | 'shopMsid'>;

/**
 * Adds the shop's session to the address of a page of the mall. Other sites don't get the session.
 */
export function withSession(address: string, { shopAccessToken, shopMsid }: Session) {
  const site = mallPage();
  const isMall = originOf(address) === originOf(site) && address.startsWith(site);
  if (!site || !isMall) return { url: address };
  const [token, msid] = [shopAccessToken, shopMsid].map(encodeURIComponent);
  const storedToken = JSON.stringify({ rawData: shopAccessToken });
  return {
    url: `${address}${address.includes('?') ? '&' : '?'}accessToken=${token}&msid=${msid}`,
    trusted: {
      origin: originOf(site) ?? '',
      script: `localStorage.setItem('accessToken', ${JSON.stringify(storedToken)});
        document.cookie = ${JSON.stringify(`msid=${shopMsid}`)};`,
    },
  };
}
