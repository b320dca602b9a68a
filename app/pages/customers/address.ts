import type { Opportunity } from '../../api/records/potentialUsers';
import { type Regions, regionNames, regionsIn } from '../../ComponentLibrary';
import { session } from '../../core/store';

/** The dealer's region, which is the default for its customers' addresses. */
export function dealerRegions(): Regions {
  const { customer } = session();
  const regionOf = (key?: string, name = '') => (key ? { key, name } : undefined);
  return {
    province: regionOf(customer?.currentTradeCode, customer?.currentTradeName),
    city: regionOf(customer?.currentCityCode, customer?.currentCityName),
    district: regionOf(customer?.currentAreaCode, customer?.currentAreaName),
    town: regionOf(customer?.townCode, customer?.townName),
  };
}

/** Options for the address of a home. Only the town is sent, and a street is required. */
export const homeAddress = {
  label: '用户所在地区',
  needsTown: true,
  missing: [undefined, '请填写详细地址'] as [undefined, string],
};

/** The street. In some records it only follows the region in `addressFull`. */
export function streetOf({ address, addressFull = '', ...record }: Opportunity): string {
  const region = regionNames(regionsIn(record));
  if (address !== undefined || !addressFull.startsWith(region)) return address ?? addressFull;
  return addressFull.slice(region.length);
}
