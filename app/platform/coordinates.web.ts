import type { Position } from './location';

/** Where the device is, as satellites count it. */
export const coordinates = () =>
  new Promise<Position>((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(({ coords }) => resolve(coords), reject, {
      enableHighAccuracy: true,
      // By default a browser gives a place of any age, or searches without end.
      maximumAge: 10_000,
      timeout: 30_000,
    }),
  );
