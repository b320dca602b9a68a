import type { Id, Region } from './common';

/** A row of the dealer's stores; flags are "1" and "0". */
export interface Store extends Omit<Region, 'districtCode' | 'districtName'> {
  shopId: Id;
  shopKdvCode: string;
  shopFullName: string;
  fullName?: string;
  countyCode?: string;
  countyName?: string;
  shAddress?: string;
  img?: string;
  isMe?: boolean;
  lastyearSales?: number | string;
  /** Kilometres from the place that was sent. */
  distance?: number | string;
  longitude?: number | string;
  latitude?: number | string;
  matkls?: string[];
  isSpecialShop?: string;
  isSinkChannel?: string;
  managerTels?: string[];
}
