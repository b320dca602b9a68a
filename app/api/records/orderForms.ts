import type { BillTo, CartLine, ShippingAddress } from './cart';
import type { Id } from './common';
import type { PricePolicy } from './products';

interface Coded {
  code: string;
  name: string;
}

/** The options of an order with the maker. */
export interface OrderChoices {
  billToDTOs?: BillTo[];
  customerAddressDTOs?: ShippingAddress[];
  office?: Coded[];
}

/** The dealer's money with one supplier for one material group. */
export interface Balance {
  balanceAccount?: number;
  /** Reserved for orders that aren't finished yet. */
  waitMoney?: number;
  canUseMoney?: number;
  /** The order's total, the part that is paid in advance, and the rebate that is deducted. */
  totalMoney?: number;
  totalAdvanceMoney?: number;
  rebate?: number;
  rebateAccount?: number | string;
}

/** A delivery method that the back end offers. */
export interface OfferedWay {
  id: Id;
  /** The method's two-digit code; some back ends send it as `propertyValue`. */
  code?: string;
  propertyValue?: string;
  /** 1: the default method. */
  check?: number | string;
  haveDeliveryFee?: number;
  /** The reason why it can't be chosen. */
  msg?: string;
  name?: string;
  propertyName?: string;
}

/** The maker's rule for the price that an end user pays; type 0: there is none. */
export interface RetailRule {
  type?: number;
  money?: number | string;
  min?: number | string;
  max?: number | string;
  /** 1: `bei` gives the range as multiples of the suggested price. */
  haveRetailL?: number;
  bei?: number | string;
}

export interface DeliveryFee {
  totalAmount: number;
  orderServiceFeeItemDtoList?: {
    productId: Id;
    /** The order line, if several lines can have the same product. */
    salesOrderItemId?: Id;
    serviceFee?: number;
  }[];
  /** The earliest delivery date. */
  timelinessDate?: string;
}

/** A distributor to which the maker can send the dealer's orders. */
export interface Distributor {
  customerInfoId: Id;
  customerInfoName: string;
}

/** A line of an order confirmation, with the maker's price. */
export interface SettledLine extends CartLine {
  brandName?: string;
  makeUpTypeName?: string;
  priceGroupName?: string;
  discount?: number;
  reduce?: number;
  /** The policy for the price, with its quantities. */
  policyName?: string;
  specialPriceVcode?: string;
  total?: number;
  canQuantity?: number;
  remain?: number;
  /** The number of pieces that have been in the maker's stock for too long. */
  stockAgeNum?: number;
}

/** An order with the maker, from the cart or not, before it is placed. */
export interface OrderSettlement {
  orgAndGroup: string;
  shareFlag?: string;
  office?: Coded[];
  /** Set if an earlier order is placed again. */
  orderId?: Id;
  salesShopInfoId?: Id;
  /** The goods, if they don't come from the cart. */
  cartDTOs?: SettledLine[];
  /** The available policies of each product, by product id. */
  policyMap?: Record<string, PricePolicy[]>;
  cartOrder: Omit<OrderChoices, 'office'> & {
    orgId: Id;
    matklId: Id;
    isPujie?: boolean;
    cartMap?: Record<string, SettledLine[]>;
    balanceMap?: Record<string, Balance>;
    balanceDTO?: Balance;
    deliveryList?: OfferedWay[];
    custMarketModelDtos?: Distributor[];
    marketAddress?: ShippingAddress[];
    maxDate?: string;
    /** The values of the earlier order. */
    defaultContcat?: string;
    defaultMobile?: string;
    defaultAddress?: Id;
    defaultDelivery?: Id;
    purchaseCode?: string;
    purchaseType?: number;
  };
}

/** A product under an offer, for a project or in a package. */
export interface ZoneLine {
  id: Id;
  baseProductInfo: {
    id: Id;
    /** The model: for pictures, and for orders. */
    zzprdmodel?: string;
    b2bName?: string;
    modelSap?: string;
    matklCode?: string;
    productLabel?: string;
    z_brand?: string;
    z_color?: string;
    loadVolume?: number;
  };
  billPrice: number;
  standardPrice?: number;
  /** The discount per piece. */
  straightBuckle?: number;
  productLabel?: string;
  pricingGroupCode?: string;
  loadVolume?: number;
  batchId_name?: string;
  pricingGroup?: string;
  freeDelivery?: number | string;
  /** The agreed quantity, and the ordered quantity. */
  amount?: number;
  buyCount?: number;
  /** Paid per piece when the building is finished. */
  diffentPrice?: number;
  /** The reason why it can't be ordered. */
  errorMessage?: string;
}

/** The regions of one level, with the zones' field names. */
export type RegionsOf<Level extends string> = {
  [part in `${Level}Code` | `${Level}Name`]: string;
}[];

/** The data for an order that all zones of the purchase tab return. */
export interface ZoneContent extends OrderChoices {
  orgId: Id;
  matklId: Id;
  shareFlag?: string;
  tradeType?: string;
  balanceDTO?: Balance;
  deliveryList?: OfferedWay[];
  custMarketModels?: Distributor[];
  marketAddress?: ShippingAddress[];
  /** The dealer's own region. */
  defaultProvice?: string;
  defaultCity?: string;
  defaultDistrict?: string;
  defaultTown?: string;
  provices?: RegionsOf<'province'>;
  citys?: RegionsOf<'city'>;
  districts?: RegionsOf<'district'>;
  towns?: RegionsOf<'town'>;
}

/** An order under an offer, for a building site or of packages. */
export interface ZoneDetail extends ZoneContent {
  detail: { id: Id; endDate?: string; distributionFlag?: string; fwOrgCode?: string };
  /** The last day on which it can be ordered. */
  maxDate?: string;
  detailList?: ZoneLine[];
}

/** A product of any zone. The page for choosing quantities needs all these fields. */
export interface ZoneGoods {
  id: Id;
  /** The offer that it belongs to. */
  preferentialId?: Id;
  productId?: Id;
  productModel?: string;
  productName?: string;
  zzprdmodel?: string;
  productLabel?: string;
  billPrice?: number;
  singlePrice?: number;
  billPriceShow?: number;
  standardPrice?: number;
  /** The chosen quantity, and for packages the quantity in one package. */
  counts?: number;
  qty?: number;
}

export interface SpecialOfferOrder extends Omit<ZoneContent, 'orgId' | 'matklId' | 'balanceDTO'> {
  detail: {
    id: Id;
    orgMatkl: string;
    plList?: ZoneGoods[];
    balanceDTO?: Balance;
    contacts?: string;
    contactMobile?: string;
    reportCode?: string;
    fwOrgName?: string;
    status?: string;
    startDate?: string;
    endDate: string;
    createDate?: string;
  };
}

export interface SiteProjectOrder extends ZoneContent {
  epProjectInfo: {
    id: Id;
    projectApplyCode?: string;
    projectCode?: string;
    projectName?: string;
    projectPurpose_name?: string;
    orgId_name?: string;
    customerName?: string;
    contractOrg_name?: string;
    customerAddr?: string;
    agent?: string;
    customerTel?: string;
    beginDate?: string;
    endDate: string;
  };
  epInfoDetail?: (ZoneGoods & { product_id?: Id })[];
  canBuy?: boolean;
  profit?: number;
  sapRebateAccount?: number;
}

export interface PackageOrder extends ZoneContent {
  salesPackage: { id: Id; endDate: string };
  packageProducts?: ZoneGoods[];
  canBuy?: boolean;
}

/** A display sample with the data for ordering it. */
export interface SampleOffer {
  productId: Id;
  productModel: string;
  quantity: number;
  price: number;
  pricePolicyId?: Id;
  orgId: Id;
  materialGroupId: Id;
  productLabel?: string;
  color?: string;
  priceGroup?: string;
  volume?: number;
  strikethroughPrice?: number;
}

export interface SampleTerms {
  shopInfoId?: Id;
  contactPerson?: string;
  contactPhone?: string;
  supplierKdvCode?: string;
  shippingAddressId?: Id;
  shippingAddress?: string;
  billToId?: Id;
  agentAddressId?: Id;
  expireTime?: string;
}

/** A product that an agent has agreed to sell for one building site. */
export interface AgreedProduct {
  id: Id;
  model: string;
  brand?: string;
  color?: string;
  volume?: number;
  price: number;
  /** The quantity that can still be ordered. */
  num: number;
  label?: string;
}

export interface SalesStore {
  id?: Id;
  code?: string;
  kdvCode?: string;
  fullName: string;
}

/** The time until which users must order, and when such an order arrives. */
export interface RouteValidity {
  code?: Id;
  address?: { detailCode?: string; cutOffTime?: string; estimatedArrivalTime?: string }[];
}

export interface DispatchRules {
  orgName?: string;
  orgConfigs?: { title?: string; contents?: string[] }[];
}

/** A person and an address, recognised in a text. */
export interface RecognisedText {
  levelAddress?: {
    province?: string;
    city?: string;
    district?: string;
    town?: string;
    town_code?: string;
  };
  userName?: string;
  mobile?: string;
  address?: string;
}

/** The result of an order with an agent: its number as `msg`, or the reason for a refusal. */
export interface PurchasePlaced {
  code?: Id;
  msg?: string;
  /** The number of the fee document for its delivery. */
  deliveryOrderNum?: string;
}
