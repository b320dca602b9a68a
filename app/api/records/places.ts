export interface MapPlace {
  name: string;
  address?: string;
  /** The code of its district. */
  adcode: string;
}

export interface GoodsReceiver {
  contact: string;
  phone: string;
}
