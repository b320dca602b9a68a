import type { Position } from '../../platform/location';

/** Back ends write coordinates as numbers or as texts; without both there is no place. */
export const placeIn = ({
  longitude,
  latitude,
}: {
  longitude?: unknown;
  latitude?: unknown;
} = {}): Position | undefined =>
  Number(longitude) && Number(latitude)
    ? { longitude: Number(longitude), latitude: Number(latitude) }
    : undefined;

/** A place that was picked on the map, with what stands there. */
export interface Located extends Position {
  storeAddress: string;
}
