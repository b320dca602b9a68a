import type { Position } from '../../platform/location';

interface WithPosition {
  longitude?: number | string;
  latitude?: number | string;
}

/** The position in a record, if there is one. Back ends send coordinates as texts, too. */
export const positionOf = ({ longitude, latitude }: WithPosition = {}): Position | undefined =>
  Number(longitude) && Number(latitude)
    ? { longitude: Number(longitude), latitude: Number(latitude) }
    : undefined;

const earthRadius = 6378.137;
const radians = (degrees: number) => (degrees * Math.PI) / 180;
const haversine = (angle: number) => Math.sin(angle / 2) ** 2;

/** The distance as the crow flies, rounded to 10 cm. */
export function kilometres(from: Position, to: Position): number {
  const [north, south] = [radians(from.latitude), radians(to.latitude)];
  const arc =
    haversine(north - south) +
    Math.cos(north) * Math.cos(south) * haversine(radians(from.longitude - to.longitude));
  return Math.round(2 * Math.asin(Math.sqrt(arc)) * earthRadius * 10_000) / 10_000;
}

/** For instance "250.0m" or "12.3km". Empty if the distance is unknown. */
export function distanceText(km: unknown): string {
  const distance = Number(km ?? Number.NaN);
  if (km === '' || Number.isNaN(distance)) return '';
  return distance < 1 ? `${(distance * 1000).toFixed(1)}m` : `${distance.toFixed(1)}km`;
}
