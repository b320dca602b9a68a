import type { Id } from './common';

/** The ids of a product, which all changes of its tag need. */
export interface TaggedProduct {
  id: Id;
  productId: Id;
}

export interface TagSize {
  templateFormat?: string;
  templateValue?: string;
  templateRatio?: string;
}

/** The template of a product's tag, with its fields for each size. */
export type TagTemplate = Partial<Record<string, string>>;

/** A product that can carry a price tag. */
export interface LabelledProduct extends TaggedProduct {
  productModel: string;
  sellingPoint?: string;
  retailPrice?: Id;
  /** "1" hides the stock. */
  isZHST?: string;
  stockNum?: Id;
  /** The price on its tag. */
  modifyPrice?: Id;
  /** "1": its tag is on the list of tags to make. */
  tagStatus?: string;
  /** The lowest and highest price for the tag. */
  retailPriceL?: Id;
  retailPriceH?: Id;
}

/** A product on the list of tags to make. */
export interface WaitingTag extends TaggedProduct, TagSize {
  b2bName: string;
  showPrice?: Id;
  /** 0: no template fits it in this store. */
  displayed?: Id;
  template?: TagTemplate;
  /** The store for which the tag is made. */
  custShopId: string;
}

export interface PriceTag extends TagSize {
  id?: Id;
  b2bName: string;
  createdDate?: string;
  pictureUrl: string;
}
