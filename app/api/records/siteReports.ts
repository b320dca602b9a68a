import type { Id, RegionFields } from './common';

/** The expected demand of a building site for one kind of product. */
export interface SiteDemand {
  matklId: Id;
  matklName: string;
  expectNum: number;
  /** Price per piece in yuan. */
  expectPrice: string;
  /** The planned size, in a unit that depends on the kind. */
  modelUnit: string;
  unit?: string;
}

export interface SiteReport extends RegionFields {
  orderName?: string;
  channelType?: Id;
  channelTypeName?: string;
  channel2Type?: Id;
  channel2TypeName?: string;
  isCrossMarket?: string;
  addressAll?: string;
  contacts?: string;
  tele?: string;
  matklList?: SiteDemand[];
  expectTime?: string;
  isBid?: string;
  isImage?: string;
  marketerId?: Id;
  marketerName?: string;
  dealerName?: string;
  linkPerson?: string;
  tel?: string;
  mem?: string;
  /** Its history by time, the newest first. */
  process?: Record<string, string>;
}

/** The purpose of a building site, with its subcategories. */
export interface SiteKind {
  code: Id;
  name: string;
  children?: SiteKind[];
  list?: SiteKind[];
}

export interface ListedSiteReport {
  id: Id;
  orderName?: string;
  status?: string;
  tradeCompany?: string;
  intentionCode?: string;
  creator?: string;
  createdDate?: string;
  matklList?: SiteDemand[];
}
