import type { Option } from '../../../api';
import type { Position } from '../../../platform/location';
import type { City } from './userPlace';

/** Values of `isSinkChannel`: stores in small towns ("下沉"), the dealer's own stores, or both. */
export const storeKinds = { sinking: 1, own: 0, all: 3 };

/** A district of the city, and the greatest distance from the user. */
export interface Around {
  district?: Option;
  distance?: Option;
}

/** The terms that the list's filters set. */
export interface StoreListTerms {
  shopFullName?: string;
  city?: City;
  around?: Around;
  sortType?: number | '';
  isSinkChannel?: number;
  matkls?: Option['key'][];
  label?: string;
  marketModel?: string;
  /** The name of a flag such as "isSmartShop", or "pt" for ordinary stores. */
  storeType?: string;
  shopLevel?: string;
  sinkChannelLevel?: string;
  isMine?: string;
}

/** The request for stores. The back end requires some of the terms twice. */
export function storeQuery(terms: StoreListTerms, { longitude, latitude }: Position) {
  const { city, around = {}, storeType, ...otherTerms } = terms;
  const { matkls = [], isSinkChannel = storeKinds.all } = terms;
  const provinceId = city?.province.key ?? '';
  const cityId = city?.key ?? '';
  const countyId = around.district?.key ?? '';
  const ordinary = storeType === 'pt' ? '0' : '';
  const flagName = isSinkChannel === storeKinds.sinking ? 'isSinkChannel' : storeType;
  return {
    ...otherTerms,
    isSinkChannel,
    matkls,
    matkl: matkls.join(),
    longitude,
    latitude,
    provinceId,
    cityId,
    countyId,
    distance: around.distance?.key ?? '',
    isBrandGarden: ordinary,
    isSpecialShop: ordinary,
    isSmartShop: ordinary,
    queryParamList: [
      ...(flagName && !ordinary ? [{ field: flagName, value: '1' }] : []),
      { field: 'custShopInfo.province.id', value: provinceId },
      { field: 'custShopInfo.city.id', value: cityId },
      ...(countyId ? [{ field: 'custShopInfo.county.id', value: countyId }] : []),
    ],
  };
}
