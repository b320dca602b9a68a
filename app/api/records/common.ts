/** Back ends give the same id now as a number, now as a text. */
export type Id = string | number;

/** The codes in a `productLabel` text. */
export const productLabels = {
  freeShipping: '15691143850',
  premium: '15691143849',
  exclusiveSupply: '14182273113',
} as const;

/** The four region levels, as codes with their names. */
export interface Region {
  provinceCode?: string;
  provinceName?: string;
  cityCode?: string;
  cityName?: string;
  districtCode?: string;
  districtName?: string;
  townCode?: string;
  townName?: string;
}
