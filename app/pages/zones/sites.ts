import type { Id } from '../../api/records/common';

/** What was agreed for a building site, of one product. */
export interface SiteLine {
  id: Id;
  zzprdmodel?: string;
  productName: string;
  productLabel?: string;
  freeDelivery?: number | string;
  brandName?: string;
  color?: string;
  loadVolume?: number;
  batchId_name?: string;
  singlePrice: number;
  /** How many were agreed, and how many ordered. */
  amount: number;
  finishOrder?: number;
  /** Picked here, and how many of it. */
  select?: boolean;
  counts?: number;
}

/** A building site that a dealer may order for. */
export interface Site {
  id: Id;
  projectCode: string;
  /** "0" to come, "1" running, "2" over. */
  status: string | number;
  /** 1: each piece is delivered by itself. */
  isOneDistribution?: number;
  orgId_name?: string;
  customerName?: string;
  customerAddr?: string;
  customerContact?: string;
  customerTel?: string;
  contractOrg_name?: string;
  agent?: string;
  bidOrg?: string;
  beginDate?: string;
  endDate?: string;
  totalNum?: number;
  finishOrder?: number;
  epInfoDetail?: SiteLine[];
  /** Its lines are in sight. */
  develop?: boolean;
}

/** The page on which a site's goods are ordered: those of its lines that it is given. */
export const orderOf = (site: Site) => ({
  mainId: site.id,
  shopSelected: JSON.stringify([site]),
});
