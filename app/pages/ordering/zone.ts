import { MainApiClient as api, ask, options } from '../../api';
import type { Id } from '../../api/records/common';
import type { RegionsOf, ZoneContent, ZoneDetail } from '../../api/records/orderForms';
import type { SupplierGroup } from '../../business/order/maker';
import type { CreditedStore } from '../../business/order/order';
import type { Regions } from '../../ComponentLibrary';
import { isSameKey } from '../../core/CommonUtils';

/** What can be ordered: "1" under an offer, "2" for a building site, "3" in a package. */
export const zoneDetail = (asked: {
  flag: '1' | '2' | '3';
  mainId?: Id;
  ids?: string;
}): Promise<ZoneDetail> => ask(api.placeOrder_orderDetailnd_POST, asked);

function regionOf<Level extends string>(level: Level, key?: string, list: RegionsOf<Level> = []) {
  const found = list.find(region => isSameKey(region[`${level}Code`], key));
  return key ? { key, name: found?.[`${level}Name`] ?? '' } : undefined;
}

/** Where the dealer is at home: most end users live there. */
export const homeOf = (detail: ZoneContent): Regions => ({
  province: regionOf('province', detail.defaultProvice, detail.provices),
  city: regionOf('city', detail.defaultCity, detail.citys),
  district: regionOf('district', detail.defaultDistrict, detail.districts),
  town: regionOf('town', detail.defaultTown, detail.towns),
});

/** The stores that a building site can count for. */
export async function siteStores({ orgId, matklId }: SupplierGroup): Promise<CreditedStore[]> {
  const asked = { orgId, materialGroupId: matklId, ifEngineering: '1', searchKeyWords: '' };
  const stores = await options(api.comm_findCustomerShopInfoListnd_POST, asked, {
    from: 'list',
    key: 'customerShopId',
    name: 'customerShopName',
  });
  return stores.map(store => ({ ...store, code: `${store.key}` }));
}
