import { ask, StoreInspectionClient as terminalApi } from '../../api';
import { HostConfig } from '../../core/HostConfig';
import { isWeb } from '../../core/PlatformFlags';
import { settings } from '../../core/settings';
import { type AccountRecord, session } from '../../core/store';
import { gridPosition } from '../roles';

/**
 * The terminal system's web app. Unless it has an address of its own, it is on the server of the
 * back end.
 */
const site = () => {
  const address = (settings.terminalSite || HostConfig.pwxhost).replace(/\/$/, '');
  return isWeb ? new URL(address, location.href).href : address;
};

/**
 * The address of a page for users who have a role in the terminal system. The site doesn't decode
 * the account's name.
 */
export function terminalPage(path: string, account?: AccountRecord) {
  const position = gridPosition(account);
  if (!position) return '';
  return `${site()}/h5/#/pages/${path}?position=${position}&currentAccount=${account?.account}`;
}

/**
 * The address of a page that needs a session of the terminal system, because it depends on the
 * user's rights.
 */
export async function sessionPage(path: string, query: Record<string, string> = {}) {
  const accountOrgCodes = session()
    .organizationList.map(({ id }) => id)
    .join();
  const options = { headers: { accountOrgCodes } };
  const JSESSIONID: string = await ask(
    terminalApi.app_nearStores_getPwxSessionIddo_GET,
    {},
    { options },
  );
  return `${site()}/#/${path}?${new URLSearchParams({ JSESSIONID, ...query })}`;
}

/** The address that a page of the site wants to open. Addresses of other sites are refused. */
export function requestedPage(message: string): string | undefined {
  try {
    const address: unknown = JSON.parse(message);
    const isOwn = typeof address === 'string' && address.startsWith(`${site()}/`);
    return isOwn ? address : undefined;
  } catch {
    return undefined;
  }
}
