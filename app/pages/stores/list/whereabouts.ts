import {
  ifNotRefused,
  placeAt,
  type Region,
  storeRegions,
  Toast,
  whereAmI,
} from '../../../ComponentLibrary';
import type { Position } from '../../../platform/location';

export interface City extends Region {
  province: Region;
}

/** Where the user is, and the city whose stores are shown at first: the whole country without one. */
export interface UserPlace {
  here: Position;
  city?: City;
}

const called = (regions: Region[], name: unknown) => regions.find(region => region.name === name);

export async function whereabouts(): Promise<UserPlace> {
  const [here, provinces] = await Promise.all([
    whereAmI('读取位置权限，获取当前定位，显示门店距离').then(placeAt),
    ifNotRefused(storeRegions('province')),
  ]);
  if (!provinces) return { here };
  const { addressComponent } = here;
  const province = called(provinces, addressComponent.province);
  if (!province) {
    Toast.fail('获取当前位置失败');
    return { here };
  }
  const cities = await ifNotRefused(storeRegions('city', province));
  if (!cities) return { here };
  const own = called(cities, addressComponent.city);
  if (!own) Toast.fail('抱歉，没有获取到您当前的准确位置，请您手动选择');
  const city = own ?? cities[0];
  return { here, city: city && { ...city, province } };
}
