import type { Opportunity } from '../../api/records/potentialUsers';
import { type Regions, regionNames, regionsIn } from '../../ComponentLibrary';
import { session } from '../../core/store';

/** Where the dealer is: most of its customers live there, too. */
export function dealerRegions(): Regions {
  const { customer } = session();
  const named = (key?: string, name = '') => (key ? { key, name } : undefined);
  return {
    province: named(customer?.currentTradeCode, customer?.currentTradeName),
    city: named(customer?.currentCityCode, customer?.currentCityName),
    district: named(customer?.currentAreaCode, customer?.currentAreaName),
    town: named(customer?.townCode, customer?.townName),
  };
}

/** How forms ask where somebody lives. A region alone is no address, and no address is without one. */
export const homeAddress = {
  label: '用户所在地区',
  whole: true,
  missing: [undefined, '请填写详细地址'] as [undefined, string],
};

/** Some records have the street only behind the regions in which it lies. */
export function streetOf({ address, addressFull = '', ...record }: Opportunity): string {
  const region = regionNames(regionsIn(record));
  if (address !== undefined || !addressFull.startsWith(region)) return address ?? addressFull;
  return addressFull.slice(region.length);
}
