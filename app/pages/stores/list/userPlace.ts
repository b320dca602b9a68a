import {
  getPosition,
  ifNotRefused,
  placeAt,
  type Region,
  storeRegions,
  Toast,
} from '../../../ComponentLibrary';
import type { Position } from '../../../platform/location';

export interface City extends Region {
  province: Region;
}

/** The user's position, and the city whose stores are shown first. Without a city, all stores are shown. */
export interface UserPlace {
  position: Position;
  city?: City;
}

const findByName = (regions: Region[], name: unknown) =>
  regions.find(region => region.name === name);

export async function loadUserPlace(): Promise<UserPlace> {
  const [position, provinces] = await Promise.all([
    getPosition('读取位置权限，获取当前定位，显示门店距离').then(placeAt),
    ifNotRefused(storeRegions('province')),
  ]);
  if (!provinces) return { position };
  const { addressComponent } = position;
  const province = findByName(provinces, addressComponent.province);
  if (!province) {
    Toast.fail('获取当前位置失败');
    return { position };
  }
  const cities = await ifNotRefused(storeRegions('city', province));
  if (!cities) return { position };
  const currentCity = findByName(cities, addressComponent.city);
  // The map names no city in municipalities.
  if (!currentCity && cities.length !== 1)
    Toast.fail('抱歉，没有获取到您当前的准确位置，请您手动选择');
  const city = currentCity ?? cities[0];
  return { position, city: city && { ...city, province } };
}
