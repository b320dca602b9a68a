import { ask, StoreInspectionClient as terminal } from '../../api';
import { HostConfig } from '../../core/HostConfig';
import { isWeb } from '../../core/PlatformFlags';
import { settings } from '../../core/settings';
import { type AccountRecord, session } from '../../core/store';
import { gridPosition } from '../roles';

/** Without an address of its own, the terminal system's server has its web app too. */
const site = () => {
  const address = (settings.terminalSite || HostConfig.pwxhost).replace(/\/$/, '');
  return isWeb ? new URL(address, location.href).href : address;
};

/** One of its pages for those who work with it; the site takes the name as it is. */
export function terminalPage(path: string, account?: AccountRecord) {
  const position = gridPosition(account);
  if (!position) return '';
  return `${site()}/h5/#/pages/${path}?position=${position}&currentAccount=${account?.account}`;
}

/** One that shows only what its user may see: it wants a session of the terminal system's own. */
export async function sessionPage(path: string, query: Record<string, string> = {}) {
  const accountOrgCodes = session()
    .organizationList.map(({ id }) => id)
    .join();
  const options = { headers: { accountOrgCodes } };
  const JSESSIONID: string = await ask(
    terminal.app_nearStores_getPwxSessionIddo_GET,
    {},
    { options },
  );
  return `${site()}/#/${path}?${new URLSearchParams({ JSESSIONID, ...query })}`;
}

/** The address that one of its pages asks to open; nothing for any other address. */
export function askedPage(message: string): string | undefined {
  try {
    const address: unknown = JSON.parse(message);
    const own = typeof address === 'string' && address.startsWith(`${site()}/`);
    return own ? address : undefined;
  } catch {
    return undefined;
  }
}
