import axios from 'axios';
import { HostConfig } from '../core/HostConfig';
import { NoAnswer } from '../core/request';
import { settings } from '../core/settings';

/** `works` selects the dashboard. The code selects the store or dealer whose figures it shows. */
type Dashboard =
  { works: 'store' | 'specialStore'; shopCode: string } | { works: 'inventory'; custCode: string };

/** The address of a dashboard, in its version for phones. */
export async function dashboardPage({ works, ...owner }: Dashboard): Promise<string> {
  const site = settings.dashboardSite || HostConfig.kdvhost;
  const { data } = await axios.get<string>(`${site}/qbi/api/velmora/qbi/dashboard/view`, {
    params: { worksId: settings.dashboards[works], ...owner },
  });
  // An answer that is a web page must not be opened as an address.
  if (!/^https?:/.test(data)) throw new NoAnswer('系统异常');
  return data.includes('?') ? `${data}&__mobileDevice__=true` : data;
}
