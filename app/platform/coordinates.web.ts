import type { Position } from './location';

/** The device's position in the coordinates of GPS (WGS 84). */
export const coordinates = () =>
  new Promise<Position>((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(({ coords }) => resolve(coords), reject, {
      enableHighAccuracy: true,
      // Without a timeout, browsers may search for ever.
      maximumAge: 10_000,
      timeout: 30_000,
    }),
  );
