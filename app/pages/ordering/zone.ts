import { MainApiClient as api, ask, options } from '../../api';
import type { BillTo, ShippingAddress } from '../../api/records/cart';
import type { Id } from '../../api/records/common';
import type { Balance } from '../../business/order/account';
import type { Group } from '../../business/order/maker';
import type { Store } from '../../business/order/order';
import type { Regions } from '../../ComponentLibrary';
import { isSameKey } from '../../core/CommonUtils';

/** A product under an offer, for a project or in a package. */
export interface ZoneLine {
  id: Id;
  baseProductInfo: {
    id: Id;
    /** The model, as pictures and as orders name it. */
    zzprdmodel?: string;
    b2bName?: string;
    modelSap?: string;
    matklCode?: string;
    productLabel?: string;
    z_brand?: string;
    z_color?: string;
    loadVolume?: number;
  };
  billPrice: number;
  standardPrice?: number;
  /** What is taken off for one. */
  straightBuckle?: number;
  productLabel?: string;
  pricingGroupCode?: string;
  loadVolume?: number;
  batchId_name?: string;
  pricingGroup?: string;
  freeDelivery?: number | string;
  /** How many were agreed, and how many ordered. */
  amount?: number;
  buyCount?: number;
  /** Per piece, when the building is finished. */
  diffentPrice?: number;
  /** Why it can't be ordered. */
  errorMessage?: string;
}

type Coded<Level extends string> = { [part in `${Level}Code` | `${Level}Name`]: string }[];

export interface ZoneDetail {
  detail: { id: Id; endDate?: string; distributionFlag?: string; fwOrgCode?: string };
  /** Until when it can be ordered. */
  maxDate?: string;
  detailList?: ZoneLine[];
  orgId: Id;
  matklId: Id;
  shareFlag?: string;
  tradeType?: string;
  balanceDTO?: Balance;
  billToDTOs?: BillTo[];
  customerAddressDTOs?: ShippingAddress[];
  office?: { code: string; name: string }[];
  /** Where the dealer is at home. */
  defaultProvice?: string;
  defaultCity?: string;
  defaultDistrict?: string;
  defaultTown?: string;
  provices?: Coded<'province'>;
  citys?: Coded<'city'>;
  districts?: Coded<'district'>;
  towns?: Coded<'town'>;
}

/** What can be ordered: "1" under an offer, "2" for a building site, "3" in a package. */
export const zoneDetail = (asked: {
  flag: '1' | '2' | '3';
  mainId?: Id;
  ids?: string;
}): Promise<ZoneDetail> => ask(api.placeOrder_orderDetailnd_POST, asked, { pick: '' });

function regionOf<Level extends string>(level: Level, key?: string, list: Coded<Level> = []) {
  const found = list.find(region => isSameKey(region[`${level}Code`], key));
  return key ? { key, name: found?.[`${level}Name`] ?? '' } : undefined;
}

/** Where the dealer is at home: most end users live there. */
export const homeOf = (detail: Omit<ZoneDetail, 'detail'>): Regions => ({
  province: regionOf('province', detail.defaultProvice, detail.provices),
  city: regionOf('city', detail.defaultCity, detail.citys),
  district: regionOf('district', detail.defaultDistrict, detail.districts),
  town: regionOf('town', detail.defaultTown, detail.towns),
});

/** The stores that a building site can count for. */
export async function siteStores({ orgId, matklId }: Group): Promise<Store[]> {
  const asked = { orgId, materialGroupId: matklId, ifEngineering: '1', searchKeyWords: '' };
  const stores = await options(api.comm_findCustomerShopInfoListnd_POST, asked, {
    from: 'list',
    key: 'customerShopId',
    name: 'customerShopName',
  });
  return stores.map(store => ({ ...store, code: `${store.key}` }));
}
