import { type Answer, type Outcome, outcome, RESULTS } from './outcomes';
import type { PermissionName } from './permissions';

/** A browser asks by itself when a page uses the camera or files; only the location is askable. */
const by = (ask: () => Promise<Answer>) => (name: PermissionName) =>
  name.startsWith('LOCATION')
    ? ask().then(outcome, (): Outcome => RESULTS.UNAVAILABLE)
    : Promise.resolve<Outcome>(RESULTS.GRANTED);

export const permissions = {
  check: by(async () => (await import('expo-location')).getForegroundPermissionsAsync()),
  request: by(async () => (await import('expo-location')).requestForegroundPermissionsAsync()),
  /** No page may open the browser's settings. */
  openSettings: async () => {},
};
