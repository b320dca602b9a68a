import axios from 'axios';
import { settings } from './settings';
import { session } from './store';

/** Reports the opened page to the collector, in the background. Failures are ignored. */
export function reportPageView(name: string, params: Record<string, unknown>) {
  if (!settings.pageViewCollector) return;
  const { account, ssoLoginToken } = session();
  const report = {
    idsite: '26',
    terminalType: '3',
    url: settings.pageViewSite + name,
    action_name: params.title || name,
    pv_id: account?.account,
    uid: account?.account,
  };
  // Loaded here, so that the start of the app doesn't wait for it.
  import('./visitorId')
    .then(({ visitorId }) =>
      axios.get(settings.pageViewCollector, {
        params: { ...report, _id: visitorId(ssoLoginToken) },
      }),
    )
    .catch(() => {});
}
