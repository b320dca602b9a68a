import { coordinates } from './coordinates';
import { locationKit } from './location';

jest.mock('./coordinates', () => ({ coordinates: jest.fn() }));

const mockGps = (longitude: number, latitude: number) =>
  jest.mocked(coordinates).mockResolvedValueOnce({ longitude, latitude });

test('locationKit.current: converts positions in China to the coordinates of maps there', async () => {
  mockGps(116.403988, 39.914266);
  const beijing = await locationKit.current();
  expect(beijing.longitude).toBeCloseTo(116.41023, 4);
  expect(beijing.latitude).toBeCloseTo(39.91567, 4);
  mockGps(2.3522, 48.8566);
  expect(await locationKit.current()).toEqual({ longitude: 2.3522, latitude: 48.8566 });
});

test('locationKit.current: throws a message for the user if no position is found', async () => {
  jest.mocked(coordinates).mockRejectedValueOnce(new Error('No provider'));
  await expect(locationKit.current()).rejects.toThrow('获取位置信息失败');
});
