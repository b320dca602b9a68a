import type { AgreedSiteProduct, BuildingSite } from '../../api/records/zones';

/** An agreed product, with its selection and the chosen quantity. */
export interface AgreedSiteLine extends AgreedSiteProduct {
  select?: boolean;
  counts?: number;
}

/** A building site in a list. */
export interface Site extends BuildingSite {
  epInfoDetail?: AgreedSiteLine[];
  /** The card is expanded. */
  develop?: boolean;
}

/** Route params of the order form for a site. It offers the products that `site` contains. */
export const orderParams = (site: BuildingSite) => ({
  mainId: site.id,
  shopSelected: JSON.stringify([site]),
});
