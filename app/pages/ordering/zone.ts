import { MainApiClient as api, ask, options } from '../../api';
import type { Id } from '../../api/records/common';
import type { RegionsOf, ZoneContent, ZoneDetail } from '../../api/records/orderForms';
import type { SupplierGroup } from '../../business/order/maker';
import type { CreditedStore } from '../../business/order/order';
import type { Regions } from '../../ComponentLibrary';
import { isSameKey } from '../../core/CommonUtils';

/** What can be ordered: "1" from an offer, "2" for a building site, "3" in a package. */
export const loadZoneDetail = (query: {
  flag: '1' | '2' | '3';
  mainId?: Id;
  ids?: string;
}): Promise<ZoneDetail> => ask(api.placeOrder_orderDetailnd_POST, query);

function regionOf<Level extends string>(level: Level, key?: string, list: RegionsOf<Level> = []) {
  const match = list.find(region => isSameKey(region[`${level}Code`], key));
  return key ? { key, name: match?.[`${level}Name`] ?? '' } : undefined;
}

/** The dealer's own region, because most end users live there. */
export const homeRegions = (detail: ZoneContent): Regions => ({
  province: regionOf('province', detail.defaultProvice, detail.provices),
  city: regionOf('city', detail.defaultCity, detail.citys),
  district: regionOf('district', detail.defaultDistrict, detail.districts),
  town: regionOf('town', detail.defaultTown, detail.towns),
});

/** The stores to which an order for a building site can be credited. */
export async function loadSiteStores({ orgId, matklId }: SupplierGroup): Promise<CreditedStore[]> {
  const query = { orgId, materialGroupId: matklId, ifEngineering: '1', searchKeyWords: '' };
  const stores = await options(api.comm_findCustomerShopInfoListnd_POST, query, {
    from: 'list',
    key: 'customerShopId',
    name: 'customerShopName',
  });
  return stores.map(store => ({ ...store, code: `${store.key}` }));
}
