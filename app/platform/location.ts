import { injected } from './inject';

export interface Position {
  longitude: number;
  latitude: number;
}

let key = '';

async function fix(): Promise<Position> {
  // Few pages need a place, and none at the start.
  const [{ coordinates }, { default: gcoord }] = await Promise.all([
    import('./coordinates'),
    import('gcoord'),
  ]);
  const place = await coordinates();
  // Maps and back ends count in the national system, some hundred metres beside the satellites'.
  const [longitude, latitude] = gcoord.transform<[number, number]>(
    [place.longitude, place.latitude],
    gcoord.WGS84,
    gcoord.GCJ02,
  );
  return { longitude, latitude };
}

export const locationKit = {
  /** The key under which the map service knows this app; its web services ask for it. */
  init(applicationKey: string) {
    key = applicationKey;
  },
  key: () => key,
  /** Where the phone is, in the coordinates of the map. */
  async current(): Promise<Position> {
    return (
      injected('place') ??
      fix().catch(cause => {
        throw new Error('获取位置信息失败', { cause });
      })
    );
  },
};
