import Geolocation from '@react-native-community/geolocation';
import { coordinates } from './coordinates';

jest.mock('@react-native-community/geolocation', () => ({
  setRNConfiguration: jest.fn(),
  getCurrentPosition: jest.fn(),
}));
jest.useFakeTimers();

const shop = { longitude: 116.4, latitude: 39.9 };
const district = { longitude: 116, latitude: 40 };
/** Seconds until the answer, and the position, if one is found. */
type Answer = [after: number, place?: typeof shop];

async function locate(gps: Answer, networks: Answer) {
  jest.mocked(Geolocation.getCurrentPosition).mockImplementation((succeed, fail, options) => {
    const [after, coords] = options?.enableHighAccuracy ? gps : networks;
    const respond = () => (coords ? succeed({ coords } as never) : fail?.({} as never));
    setTimeout(respond, after * 1000);
  });
  const started = Date.now();
  const position = coordinates().catch(() => undefined);
  const settled = position.then(() => (Date.now() - started) / 1000);
  await jest.advanceTimersByTimeAsync(60_000);
  return [await position, await settled];
}

test.each<[string, Answer, Answer, ...unknown[]]>([
  ['outdoors', [3, shop], [1, district], shop, 3],
  ['indoors, without GPS reception', [30], [1, district], district, 6],
  ['with GPS only', [20, shop], [0], shop, 20],
  ['with networks only', [0], [1, district], district, 1],
  ['without both', [0], [2], undefined, 2],
])(
  'coordinates: %s, returns the best position that is found in time',
  async (_, gps, networks, ...expected) => {
    expect(await locate(gps, networks)).toEqual(expected);
  },
);
