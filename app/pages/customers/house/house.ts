import { MainApiClient as api, ask, type Option } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { Appliance } from '../../../api/records/potentialUsers';
import { mustExist, type Regions, regionsIn } from '../../../ComponentLibrary';
import { dealerRegions } from '../address';

export interface NewAppliance {
  category?: Option;
  brand: string;
  product: string;
  years: string;
  remark: string;
}

export interface House {
  community?: string;
  type: string;
  regions: Regions;
  street: string;
  /** Stored appliances that weren't removed. */
  storedAppliances: Appliance[];
  lines: NewAppliance[];
}

export const newAppliance = (): NewAppliance => ({ brand: '', product: '', years: '', remark: '' });

export const newHouse = (): House => ({
  type: '',
  regions: dealerRegions(),
  street: '',
  storedAppliances: [],
  lines: [newAppliance()],
});

export async function loadHouse(query: { userId?: Id; id?: Id }): Promise<House> {
  const homes = await ask(api.fast_potential_shopPotentialHourse_pagend_GET, query);
  const home = mustExist(homes?.[0]);
  const { community, hourseTypeName: type = '', address: street = '' } = home;
  return {
    community,
    type,
    regions: regionsIn(home),
    street,
    storedAppliances: home.hourseProductDtoList ?? [],
    lines: [],
  };
}

/** Replaces all appliances, so the stored ones are included. */
export const housePayload = ({
  community,
  type,
  regions,
  street,
  storedAppliances,
  lines,
}: House) => ({
  townCode: regions.town?.key,
  community: community ?? null,
  address: street,
  hourseTypeName: type,
  hourseProductDtoList: [
    ...storedAppliances,
    ...lines.map(({ category, years, brand, product, remark }) => ({
      spartId: category?.key,
      product,
      brand,
      productAge: years,
      remark,
    })),
  ],
});
