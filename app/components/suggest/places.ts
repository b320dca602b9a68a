import { MainApiClient as api } from '../../api';
import { ask } from '../../api/ask';
import type { MapPlace } from '../../api/records/places';

/** What the map knows under a text, near the region or anywhere. */
export async function placesLike(searchstr: string, region?: string): Promise<MapPlace[]> {
  const found = await ask(api.comm_aMapV5Placeextnd_GET, { searchstr, region });
  return Number(found?.count) > 0 ? (found?.pois ?? []) : [];
}

/** The map's codes end at the district; the back end's go on with the town and noughts. */
const district = (code: string) => code.slice(0, 6);

/** An address that the map doesn't know counts as right: it doesn't hold every village. */
export const liesIn = (region: string, places: MapPlace[]) =>
  !places.length || places.some(({ adcode }) => district(adcode) === district(region));
