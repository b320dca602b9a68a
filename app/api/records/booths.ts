import type { Id } from './common';
import type { Attachment } from './files';

export interface ListedBoothReport {
  id: Id;
  orgId: Id;
  projectSupplyName: string;
  checkStatus: string;
  supplyCode: string;
  orgDto?: { name: string };
  matkls?: string;
  submitDateStr?: string;
  creator?: string;
  projectPlanText?: string;
  rejectReason?: string;
}

/** A booth in one store for one material group. */
export interface StoredBooth {
  id: Id;
  supplyDetailCode?: string;
  custShopInfoDto?: {
    id: Id;
    fullName: string;
    isSpecialShop?: Id;
    isSpecialShopText?: string;
  };
  custShopInfoDetailDto?: {
    id: Id;
    baseMatklId: Id;
    baseMatklName: string;
    orgId: Id;
    orgName: string;
    storeLevel?: string;
    shopArea?: Id;
  };
  shopLinearMeter?: Id;
  supplyType?: { id: Id; propertyName: string };
  isBuildBrandPark?: Id;
  isBuildBrandParkText?: string;
  /** How the work is assigned to a supplier. */
  isHeaderUnion?: Id;
  isHeaderUnionText?: string;
  supplierCode?: string;
  supplierName?: string;
  estimatedCost?: Id;
  finishDate?: string;
  targetNumber?: Id;
  targetMoney?: Id;
  /** "2024-2027" */
  boothServiceLife?: string;
  annualSalesScale?: Id;
  remark?: string;
}

export interface StoredBoothReport {
  id: Id;
  orgId?: Id;
  orgDto?: { name: string };
  supplyCode?: string;
  projectSupplyName?: string;
  projectPlanId?: Id;
  projectPlanText?: string;
  remark?: string;
  attachs?: Attachment[];
  supplyDetailList?: StoredBooth[];
  shopCostManageDtos?: BoothProject[];
}

export interface BoothApproval {
  projectListId?: string;
  projectName?: string;
  matklName?: string;
  projectMoney?: Id;
  checkMoney?: Id;
  currentMoney?: Id;
  appendMoney?: Id;
  rate?: string;
  shopArea?: Id;
  singleMeter?: Id;
  detailContent?: string;
}

export interface BoothProject {
  projectId?: string;
  supplyCode?: string;
  totalMoney?: Id;
  totalSpecialMoney?: Id;
  shopCostManageDetailDtoList?: BoothApproval[];
}

/** The data of a store that wants a booth. */
export interface BoothStore {
  orgId: Id;
  orgName: string;
  kdvDetailId?: Id;
  storeLevel?: string;
  shopArea?: Id;
}
