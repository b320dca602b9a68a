/** A merchant's money with one organisation, for one product family. */
export interface MerchantMoney {
  orgName: string;
  orgCode: string;
  matklName: string;
  matklCode: string;
  balanceAccount?: number | string;
  /** Reserved for orders that aren't paid yet. */
  waitBalance?: number | string;
  rebateAccount?: number | string;
}

export interface MoneyMovement {
  /** 1 for money that went out. */
  inOutType?: number | string;
  businessTypeName?: string;
  orderFund?: number | string;
  voucher?: string;
  orderDateStr?: string;
}

export interface MonthBooks {
  beginBalance?: number;
  endBalance?: number;
  outFund?: number;
  inFund?: number;
}

export interface TradedGroup {
  id: number;
  organizationName?: string;
  matklCode?: string;
  matklName?: string;
}

/** The signed-in merchant, with its organisations and material groups. */
export interface TradePartners {
  enterpriseUser?: Partial<
    Record<'customerCode' | 'customerName' | 'kdvCode' | 'parentKdvCode', string>
  >;
  orgList?: { id: number; organizationName: string }[];
  matkls?: TradedGroup[];
}
