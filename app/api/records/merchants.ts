type Moment = string | number;

export interface RegisteredCompany {
  fullName?: string;
  regNumber?: string;
  companyOrgType?: string;
  address?: string;
  legalPerson?: string;
}

export interface MerchantApplication {
  intentionCustDto?: {
    id?: string | number;
    createdDate?: Moment;
    /** "release" or "reject" once headquarters has decided. */
    flowStatusCode?: string;
    checkTime?: Moment;
    authorTime?: Moment;
    /** The address of the letter of authority. */
    authorization?: string;
    companyFullName?: string;
    mdmCode?: string;
    channelShopName?: string;
    shopFullName?: string;
    contactName?: string;
    contactPhone?: string;
    taxCode?: string;
    spartCode?: string;
    custInfoDto?: { regNumber?: string; companyOrgType?: string; address?: string };
    provinceText?: string;
    cityText?: string;
    countyText?: string;
    townsText?: string;
    detailedAddress?: string;
    applyReason?: string;
  };
  intentionCust?: {
    fullName?: string;
    telephone?: string;
    allCertAttach?: { attachPath?: string };
    secondLabelText?: string;
    thirdLabelText?: string;
    legalPerson?: string;
    bankName?: string;
    bankAccount?: string;
  };
  /** The shop for which the merchant has applied after its authorisation. */
  onlineShopDto?: {
    createdDate?: Moment;
    checkFinishTime?: Moment;
    checkStatus?: string;
    channelShopId?: string;
    applyReason?: string;
  };
}

/** A merchant's sales and stock for one material group, for the manager of its region (网格). */
export interface GridMerchant {
  matklName?: string;
  custName?: string;
  salesMoney?: number | string;
  stockNum?: number | string;
}
