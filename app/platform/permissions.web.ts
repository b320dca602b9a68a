import { type PermissionResult, RESULTS } from './permissionResult';
import type { PermissionName } from './permissions';

const { GRANTED, DENIED, UNAVAILABLE } = RESULTS;

/** Only the location has a permission to ask for. For camera and files, the browser asks when they are used. */
const forLocation =
  (getResult: () => Promise<PermissionResult>) => async (name: PermissionName) => {
    if (!name.startsWith('LOCATION')) return GRANTED;
    return navigator.geolocation ? getResult() : UNAVAILABLE;
  };

/** Many browsers don't reveal the state before the user was asked. */
async function checkLocation(): Promise<PermissionResult> {
  const status = await navigator.permissions?.query({ name: 'geolocation' }).catch(() => undefined);
  return status?.state === 'granted' ? GRANTED : DENIED;
}

/** Only asks for the permission. It doesn't matter that no position is found within 1 ms. */
const requestLocation = () =>
  new Promise<PermissionResult>(resolve =>
    navigator.geolocation.getCurrentPosition(
      () => resolve(GRANTED),
      ({ code, PERMISSION_DENIED }) => resolve(code === PERMISSION_DENIED ? DENIED : GRANTED),
      { timeout: 1 },
    ),
  );

export const permissions = {
  check: forLocation(checkLocation),
  request: forLocation(requestLocation),
  async openSettings() {
    throw new Error('请在浏览器的网站设置中更改');
  },
};
