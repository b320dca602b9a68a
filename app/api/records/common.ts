/** Back ends give the same id now as a number, now as a text. */
export type Id = string | number;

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
