import { onAppState } from '../platform/appState';
import { backEnd } from './backEnd';
import { session } from './store';

/** Keeps the login alive while the app is used, because each answer may renew it. */
function sendHeartbeat() {
  if (!session().ssoLoginToken) return;
  const fields = { pageNo: 1, pageSize: 500, loginPlant: 'APP' };
  backEnd.menu_listnd_GET(fields, { quiet: true }).catch(() => {});
}

let timer: ReturnType<typeof setInterval> | undefined;

const stop = () => clearInterval(timer);
const start = () => {
  stop();
  timer = setInterval(sendHeartbeat, 30_000);
};

/**
 * Sends a request every 30 seconds while the app is in front. Returns a function that removes its listener.
 */
export function startHeartbeat(): () => void {
  start();
  return onAppState(state => {
    if (state !== 'active') return stop();
    sendHeartbeat();
    start();
  });
}
