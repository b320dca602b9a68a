import { MainApiClient as api, ask, type Option } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { Appliance } from '../../../api/records/potentialUsers';
import { mustExist, type Regions, regionsIn } from '../../../ComponentLibrary';
import { dealerRegions } from '../address';

/** A machine that is not in the record yet. */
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
  /** The machines of the record that still stand there. */
  kept: Appliance[];
  lines: NewAppliance[];
}

export const newAppliance = (): NewAppliance => ({ brand: '', product: '', years: '', remark: '' });

export const newHouse = (): House => ({
  type: '',
  regions: dealerRegions(),
  street: '',
  kept: [],
  lines: [newAppliance()],
});

export async function houseBy(which: { userId?: Id; id?: Id }): Promise<House> {
  const homes = await ask(api.fast_potential_shopPotentialHourse_pagend_GET, which);
  const home = mustExist(homes?.[0]);
  const { community, hourseTypeName: type = '', address: street = '' } = home;
  return {
    community,
    type,
    regions: regionsIn(home),
    street,
    kept: home.hourseProductDtoList ?? [],
    lines: [],
  };
}

/** All that stands in the house, from now on. */
export const houseSent = ({ community, type, regions, street, kept, lines }: House) => ({
  townCode: regions.town?.key,
  community: community ?? null,
  address: street,
  hourseTypeName: type,
  hourseProductDtoList: [
    ...kept,
    ...lines.map(({ category, years, brand, product, remark }) => ({
      spartId: category?.key,
      product,
      brand,
      productAge: years,
      remark,
    })),
  ],
});
