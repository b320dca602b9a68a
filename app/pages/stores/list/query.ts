import type { Option } from '../../../api';
import type { Position } from '../../../platform/location';
import type { City } from './whereabouts';

/** The sinking channel's stores, the dealer's own, or both, as requests say it. */
export const storeKinds = { sinking: 1, own: 0, all: 3 };

/** A part of the city, and how far away a store may be. */
export interface Around {
  district?: Option;
  distance?: Option;
}

/** What the user can narrow the list by. */
export interface StoreTerms {
  shopFullName?: string;
  city?: City;
  around?: Around;
  sortType?: number | '';
  isSinkChannel?: number;
  matkls?: Option['key'][];
  label?: string;
  marketModel?: string;
  /** A flag's name, or "pt" for stores that are nothing special. */
  storeType?: string;
  shopLevel?: string;
  sinkChannelLevel?: string;
  isMine?: string;
}

/** The request for stores; the back end wants some of its terms twice. */
export function storeQuery(terms: StoreTerms, { longitude, latitude }: Position) {
  const { city, around = {}, storeType, ...others } = terms;
  const { matkls = [], isSinkChannel = storeKinds.all } = terms;
  const provinceId = city?.province.key ?? '';
  const cityId = city?.key ?? '';
  const countyId = around.district?.key ?? '';
  const ordinary = storeType === 'pt' ? '0' : '';
  const flag = isSinkChannel === storeKinds.sinking ? 'isSinkChannel' : storeType;
  return {
    ...others,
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
      ...(flag && !ordinary ? [{ field: flag, value: '1' }] : []),
      { field: 'custShopInfo.province.id', value: provinceId },
      { field: 'custShopInfo.city.id', value: cityId },
      ...(countyId ? [{ field: 'custShopInfo.county.id', value: countyId }] : []),
    ],
  };
}
