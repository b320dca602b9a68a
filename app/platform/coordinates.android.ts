import Geolocation from '@react-native-community/geolocation';
import type { Position } from './location';

// Google's location provider is missing on most phones in China; the system's own always exists.
Geolocation.setRNConfiguration({ skipPermissionRequests: true, locationProvider: 'android' });

const seconds = 1000;

const getPosition = (enableHighAccuracy: boolean) =>
  new Promise<Position>((resolve, reject) =>
    Geolocation.getCurrentPosition(({ coords }) => resolve(coords), reject, {
      enableHighAccuracy,
      timeout: 30 * seconds,
      maximumAge: 10 * seconds,
    }),
  );

const rejectAfter = (time: number) => new Promise<never>((_, reject) => setTimeout(reject, time));

/**
 * The device's position. GPS is the most precise, but often isn't received indoors. If it takes 5 seconds
 * longer than the position from radio networks, that one is returned.
 */
export function coordinates(): Promise<Position> {
  const gps = getPosition(true);
  const network = getPosition(false).then(position =>
    Promise.race([gps, rejectAfter(5 * seconds)]).catch(() => position),
  );
  return Promise.race([gps.catch(() => network), network.catch(() => gps)]);
}
