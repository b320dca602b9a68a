/** A place that the map knows. */
export interface MapPlace {
  name: string;
  address?: string;
  /** Code of the district that it lies in. */
  adcode: string;
}

/** Who takes goods at an address. */
export interface GoodsReceiver {
  contact: string;
  phone: string;
}
