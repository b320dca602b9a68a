import { MainApiClient as api } from '../../api';
import { ask } from '../../api/ask';
import type { MapPlace } from '../../api/records/places';

/** Searches the map for places, in a region or everywhere. */
export async function placesLike(searchstr: string, region?: string): Promise<MapPlace[]> {
  const answer = await ask(api.comm_aMapV5Placeextnd_GET, { searchstr, region });
  return Number(answer?.count) > 0 ? (answer?.pois ?? []) : [];
}

/**
 * The map's codes end with the district. The back end's codes continue with the town and zeros, and may be
 * numbers.
 */
const district = (code: string | number) => `${code}`.slice(0, 6);

/** Without any places the result is true, because the map doesn't contain every village. */
export const isInRegion = (region: string | number, places: MapPlace[]) =>
  !places.length || places.some(({ adcode }) => district(adcode) === district(region));
