import * as Location from 'expo-location';
import { type Answer, type Outcome, outcome, RESULTS } from './outcomes';
import type { PermissionName } from './permissions';

/** A browser asks by itself when a page uses the camera or files; only the location is askable. */
const by = (ask: () => Promise<Answer>) => (name: PermissionName) =>
  name.startsWith('LOCATION')
    ? ask().then(outcome, (): Outcome => RESULTS.UNAVAILABLE)
    : Promise.resolve<Outcome>(RESULTS.GRANTED);

export const permissions = {
  check: by(Location.getForegroundPermissionsAsync),
  request: by(Location.requestForegroundPermissionsAsync),
  /** No page may open the browser's settings. */
  openSettings: async () => {},
};
