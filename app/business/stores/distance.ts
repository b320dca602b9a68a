import type { Position } from '../../platform/location';

interface WithPosition {
  longitude?: number | string;
  latitude?: number | string;
}

/** Where a store is, as far as its record tells: back ends write coordinates as texts, too. */
export const positionOf = ({ longitude, latitude }: WithPosition = {}): Position | undefined =>
  Number(longitude) && Number(latitude)
    ? { longitude: Number(longitude), latitude: Number(latitude) }
    : undefined;

const earth = 6378.137;
const radians = (degrees: number) => (degrees * Math.PI) / 180;
const halfSine = (angle: number) => Math.sin(angle / 2) ** 2;

/** As the crow flies, to the decimetre. */
export function kilometres(from: Position, to: Position): number {
  const [north, south] = [radians(from.latitude), radians(to.latitude)];
  const arc =
    halfSine(north - south) +
    Math.cos(north) * Math.cos(south) * halfSine(radians(from.longitude - to.longitude));
  return Math.round(2 * Math.asin(Math.sqrt(arc)) * earth * 10_000) / 10_000;
}

/** "250.0m", "12.3km"; nothing where the back end knows no distance. */
export function distanceText(km: unknown): string {
  const distance = Number(km ?? Number.NaN);
  if (km === '' || Number.isNaN(distance)) return '';
  return distance < 1 ? `${(distance * 1000).toFixed(1)}m` : `${distance.toFixed(1)}km`;
}
