import Geolocation from '@react-native-community/geolocation';
import type { Position } from './location';

// Google's own provider, which others ask, is missing on most phones in China. The system's never is.
Geolocation.setRNConfiguration({ skipPermissionRequests: true, locationProvider: 'android' });

const seconds = 1000;

const ask = (enableHighAccuracy: boolean) =>
  new Promise<Position>((resolve, reject) =>
    Geolocation.getCurrentPosition(({ coords }) => resolve(coords), reject, {
      enableHighAccuracy,
      timeout: 30 * seconds,
      maximumAge: 10 * seconds,
    }),
  );

const wait = (time: number) => new Promise<never>((_, reject) => setTimeout(reject, time));

/**
 * Where the device is. Satellites know it best, but can't be heard in a shop: then the radio networks
 * around it have to do.
 */
export function coordinates(): Promise<Position> {
  const precise = ask(true);
  const rough = ask(false).then(place =>
    Promise.race([precise, wait(5 * seconds)]).catch(() => place),
  );
  return Promise.race([precise.catch(() => rough), rough.catch(() => precise)]);
}
