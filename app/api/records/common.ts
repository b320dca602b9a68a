/** The same id can be a number in one answer and a text in another. */
export type Id = string | number;

/** The four region levels, as codes with their names. */
export interface RegionFields {
  provinceCode?: string;
  provinceName?: string;
  cityCode?: string;
  cityName?: string;
  districtCode?: string;
  districtName?: string;
  townCode?: string;
  townName?: string;
}

export interface ListedRegion {
  code: string;
  name: string;
}

/** A region in look-ups that name its fields after its level: `id`, `cityCode`, `cityName`. */
export type RegionRow = Record<string, string>;

/** An entry of a look-up list. */
export interface NamedCode {
  code: string;
  name: string;
}

/** An answer with rows of this type. `pages` finds them in the answers of all back ends. */
export interface Listing<Row> {
  /** Never set; it only carries the type of the rows. */
  readonly row?: Row;
}

/** An answer with a message for the user. */
export interface MessageAnswer {
  msg: string;
}
