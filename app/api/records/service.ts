import type { Id, RegionFields } from './common';

/** An installation or a repair that was reported. */
export interface ServiceOrder {
  id: Id;
  reportStatus: Id;
  userName: string;
  userPhone: string;
  userAddress?: string;
  /** Missing while the back end is working on it. */
  reportCode?: string;
  showProduct: string;
  brandName?: string;
  reportDateStr?: string;
  /** The building site for which it was reported. */
  projectCode?: string;
  shopName?: string;
  serviceName?: string;
  servicePhone?: string;
  engineerFirst?: string;
  engineerTel?: string;
}

/** A product family, and the kinds of service that it can need. */
export interface ServiceFamily {
  id: Id;
  spartName: string;
  spartCode: string;
  installFlag: Id;
  repairFlag: Id;
  reportInstallRepairSpartList?: Pick<ServiceFamily, 'id' | 'spartName' | 'spartCode'>[];
}

/** A service provider, with the dealer's rating. */
export interface JudgedProvider {
  serverName: string;
  enterpriseKdv: string;
  /** Joined by commas; missing before the first rating. */
  scoreArray?: string;
  textArray?: string;
}

/** A product of a building site, and the quantity that still has to be installed. */
export interface SiteProduct {
  productId: Id;
  product: string;
  brand?: string;
  color?: string;
  toInstallNum: number;
}

export interface RepairDraft extends RegionFields {
  userPhone?: string;
  userName?: string;
  userAddress?: string;
  userId?: Id;
  productCode?: string;
  spartName?: string;
  colour?: string;
  shopName?: string;
  shopKdvCode?: string;
  buyDate?: string;
}

/** A product that an end user has bought in a store, for a new installation or repair report. */
export interface BoughtProduct {
  id?: Id;
  model?: string;
  colour?: string;
  /** Its category. */
  spart?: string;
  /** When it was bought. */
  documentDate?: string;
  /** 0: the product never needs an installation, or a repair. */
  installFlag?: Id;
  repairFlag?: Id;
  buyId?: Id;
}
