import axios from 'axios';
import { HostConfig } from '../core/HostConfig';
import { NoAnswer } from '../core/request';
import { settings } from '../core/settings';

/** Each dashboard has its own id there, and needs to know whose figures to show. */
type Dashboard =
  { works: 'store' | 'specialStore'; shopCode: string } | { works: 'inventory'; custCode: string };

/** The address of a page of the reporting dashboards, in the form for phones. */
export async function dashboardPage({ works, ...whose }: Dashboard): Promise<string> {
  const site = settings.dashboardSite || HostConfig.kdvhost;
  const { data } = await axios.get<string>(`${site}/qbi/api/velmora/qbi/dashboard/view`, {
    params: { worksId: settings.dashboards[works], ...whose },
  });
  // An answer that is a web page must not be opened as an address.
  if (!/^https?:/.test(data)) throw new NoAnswer('系统异常');
  return data.includes('?') ? `${data}&__mobileDevice__=true` : data;
}
