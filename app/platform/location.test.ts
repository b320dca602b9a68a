import { coordinates } from './coordinates';
import { locationKit } from './location';

jest.mock('./coordinates', () => ({ coordinates: jest.fn() }));

const satellites = (longitude: number, latitude: number) =>
  jest.mocked(coordinates).mockResolvedValueOnce({ longitude, latitude });

test('a place in China is told as maps there count it, any other as it is', async () => {
  satellites(116.403988, 39.914266);
  const beijing = await locationKit.current();
  expect(beijing.longitude).toBeCloseTo(116.41023, 4);
  expect(beijing.latitude).toBeCloseTo(39.91567, 4);
  satellites(2.3522, 48.8566);
  expect(await locationKit.current()).toEqual({ longitude: 2.3522, latitude: 48.8566 });
});

test('without a fix the user is told so', async () => {
  jest.mocked(coordinates).mockRejectedValueOnce(new Error('No provider'));
  await expect(locationKit.current()).rejects.toThrow('获取位置信息失败');
});
