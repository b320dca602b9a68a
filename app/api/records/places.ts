/** A place from the map search. */
export interface MapPlace {
  name: string;
  address?: string;
  /** The code of its district. */
  adcode: string;
}

/** A person who receives goods at an address. */
export interface GoodsReceiver {
  contact: string;
  phone: string;
}
