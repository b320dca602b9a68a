import { onAppState } from '../platform/appState';
import { backEnd } from './backEnd';
import { session } from './store';

/** Keeps the login alive while the app is in use: each answer may renew it. */
function beat() {
  if (!session().ssoLoginToken) return;
  const fields = { pageNo: 1, pageSize: 500, loginPlant: 'APP' };
  backEnd.menu_listnd_GET(fields, { quiet: true }).catch(() => {});
}

let timer: ReturnType<typeof setInterval> | undefined;

const stop = () => clearInterval(timer);
const start = () => {
  stop();
  timer = setInterval(beat, 30_000);
};

/** Beats while the app is in front; returns the release of its listener. */
export function startHeartbeat(): () => void {
  start();
  return onAppState(state => {
    if (state !== 'active') return stop();
    beat();
    start();
  });
}
