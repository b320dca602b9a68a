import Geolocation from '@react-native-community/geolocation';
import { coordinates } from './coordinates';

jest.mock('@react-native-community/geolocation', () => ({
  setRNConfiguration: jest.fn(),
  getCurrentPosition: jest.fn(),
}));
jest.useFakeTimers();

const shop = { longitude: 116.4, latitude: 39.9 };
const district = { longitude: 116, latitude: 40 };
/** After so many seconds; nothing where the phone can't tell. */
type Answer = [after: number, place?: typeof shop];

async function found(satellites: Answer, networks: Answer) {
  jest.mocked(Geolocation.getCurrentPosition).mockImplementation((tell, fail, options) => {
    const [after, coords] = options?.enableHighAccuracy ? satellites : networks;
    const answer = () => (coords ? tell({ coords } as never) : fail?.({} as never));
    setTimeout(answer, after * 1000);
  });
  const started = Date.now();
  const place = coordinates().catch(() => undefined);
  const settled = place.then(() => (Date.now() - started) / 1000);
  await jest.advanceTimersByTimeAsync(60_000);
  return [await place, await settled];
}

test.each<[string, Answer, Answer, ...unknown[]]>([
  ['in the open', [3, shop], [1, district], shop, 3],
  ['in a shop, where satellites are not heard', [30], [1, district], district, 6],
  ['with satellites alone', [20, shop], [0], shop, 20],
  ['with the networks alone', [0], [1, district], district, 1],
  ['with neither', [0], [2], undefined, 2],
])('%s, a phone is found as well and as soon as can be', async (_, satellites, networks, ...is) => {
  expect(await found(satellites, networks)).toEqual(is);
});
