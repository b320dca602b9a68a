import { injected } from './inject';

export interface Position {
  longitude: number;
  latitude: number;
}

let key = '';

async function locate(): Promise<Position> {
  // Loaded only when needed: few pages use the position, and none at the start.
  const [{ coordinates }, { default: gcoord }] = await Promise.all([
    import('./coordinates'),
    import('gcoord'),
  ]);
  const position = await coordinates();
  // Maps and back ends use China's own coordinates (GCJ-02), which differ from GPS by some hundred metres.
  const [longitude, latitude] = gcoord.transform<[number, number]>(
    [position.longitude, position.latitude],
    gcoord.WGS84,
    gcoord.GCJ02,
  );
  return { longitude, latitude };
}

export const locationKit = {
  /** Sets the app's key for the map service. The service's web requests need it. */
  init(applicationKey: string) {
    key = applicationKey;
  },
  key: () => key,
  /** The phone's position in the coordinates of maps (GCJ-02). */
  async current(): Promise<Position> {
    return (
      injected('place') ??
      locate().catch(cause => {
        throw new Error('获取位置信息失败', { cause });
      })
    );
  },
};
