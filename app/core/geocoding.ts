import axios, { type AxiosError } from 'axios';
import { locationKit, type Position } from '../platform/location';
import { HostConfig } from './HostConfig';
import { settings } from './settings';

/** The map provider sends an empty list instead of an empty text. */
type Part = string | [];

interface Address {
  formatted_address: Part;
  addressComponent: {
    province: Part;
    city: Part;
    district: Part;
    streetNumber?: { street?: Part; number?: Part };
  };
}

export type Place = Address & Position;

function throwFailure({ response }: AxiosError): never {
  throw new Error(response ? `高德地图检索生错误${response.status}` : '网络异常');
}

export async function getAddress(longitude: number, latitude: number): Promise<Address> {
  const { data } = await axios
    .post(`${HostConfig.maphost}/v3/geocode/regeo`, undefined, {
      params: {
        output: 'json',
        extensions: 'all',
        location: `${longitude},${latitude}`,
        radius: 3000,
        coordsys: 'autonavi',
        key: settings.mapKeyWeb,
      },
    })
    .catch(throwFailure);
  if (data?.info !== 'OK') throw new Error(`高德地图检索生错误:${data?.info ?? ''}`);
  return data.regeocode;
}

export const placeAt = async ({ longitude, latitude }: Position): Promise<Place> => ({
  ...(await getAddress(longitude, latitude)),
  longitude,
  latitude,
});

/** The current position with its address. */
export const Geolocation = async () => placeAt(await locationKit.current());

export function addressText({ addressComponent }: Address): string {
  const { province, city, district, streetNumber } = addressComponent;
  return [province, city, district, streetNumber?.street ?? [], streetNumber?.number ?? []]
    .flat()
    .join('');
}
