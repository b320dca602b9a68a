import { backend } from '../../test/backend';
import { inject } from '../platform/inject';
import { addressText, Geolocation, getAddress } from './geocoding';

test('Geolocation: returns the position with its address', async () => {
  backend();
  inject('place', { longitude: 120.46, latitude: 36.1 });
  const position = await Geolocation();
  expect(position).toMatchObject({ longitude: 120.46, latitude: 36.1 });
  expect(addressText(position)).toMatch(/省.+市.+海岸路18号$/);
});

test('addressText: skips missing parts', () => {
  const addressComponent = { province: '北京市', city: [] as [], district: '海淀区' };
  expect(addressText({ formatted_address: '', addressComponent })).toBe('北京市海淀区');
});

test.each([
  [{ lost: 'request' as const, instead: 503 }, '高德地图检索生错误503'],
  [{ lost: 'request' as const }, '网络异常'],
])('getAddress: %j causes the message "%s"', async (fault, message) => {
  backend().faults.add({ on: 'geocode', ...fault });
  await expect(getAddress(120, 36)).rejects.toThrow(message);
});
