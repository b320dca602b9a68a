import { type Outcome, RESULTS } from './outcomes';
import type { PermissionName } from './permissions';

const { GRANTED, DENIED, UNAVAILABLE } = RESULTS;

/** A browser asks by itself when a page uses the camera or files; only the location can be asked for. */
const by = (ask: () => Promise<Outcome>) => async (name: PermissionName) => {
  if (!name.startsWith('LOCATION')) return GRANTED;
  return navigator.geolocation ? ask() : UNAVAILABLE;
};

/** Many browsers don't tell before the user was asked. */
async function known(): Promise<Outcome> {
  const told = await navigator.permissions?.query({ name: 'geolocation' }).catch(() => undefined);
  return told?.state === 'granted' ? GRANTED : DENIED;
}

/** Asks for the permission alone: a place that isn't found at once will do later. */
const question = () =>
  new Promise<Outcome>(answer =>
    navigator.geolocation.getCurrentPosition(
      () => answer(GRANTED),
      ({ code, PERMISSION_DENIED }) => answer(code === PERMISSION_DENIED ? DENIED : GRANTED),
      { timeout: 1 },
    ),
  );

export const permissions = {
  check: by(known),
  request: by(question),
  /** No page may open the browser's settings. */
  openSettings: async () => {},
};
