import type { AgreedSiteProduct, BuildingSite } from '../../api/records/zones';

/** What was agreed, and whether it is picked, and how many of it. */
export interface AgreedSiteLine extends AgreedSiteProduct {
  select?: boolean;
  counts?: number;
}

/** A building site in a list. */
export interface Site extends BuildingSite {
  epInfoDetail?: AgreedSiteLine[];
  /** Its lines are in sight. */
  develop?: boolean;
}

/** The page on which a site's goods are ordered: those of its lines that it is given. */
export const orderOf = (site: BuildingSite) => ({
  mainId: site.id,
  shopSelected: JSON.stringify([site]),
});
