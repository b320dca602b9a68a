import type { Id } from './common';

/** What identifies a product in every change of its tag. */
export interface TaggedProduct {
  id: Id;
  productId: Id;
}

/** A tag's size as its record holds it. */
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
  /** The price that its tag was given. */
  modifyPrice?: Id;
  /** "1" while its tag is to be made. */
  tagStatus?: string;
  /** The lowest and highest price for the tag. */
  retailPriceL?: Id;
  retailPriceH?: Id;
}

/** A product whose tag is to be made. */
export interface WaitingTag extends TaggedProduct, TagSize {
  b2bName: string;
  showPrice?: Id;
  /** 0: no template fits it in this store. */
  displayed?: Id;
  template?: TagTemplate;
  /** The store that it is for. */
  custShopId: string;
}

export interface PriceTag extends TagSize {
  id?: Id;
  b2bName: string;
  createdDate?: string;
  pictureUrl: string;
}
