import type { Id } from './common';
import type { PricePolicy } from './products';

/** The cart is divided by supplying organisation and material group. */
export interface CartGroup {
  /** Both ids joined by "-"; the requests name it `orgAndGroup`. */
  code: string;
  name: string;
  type?: string;
}

export interface CartLine {
  id: Id;
  productId: Id;
  productName: string;
  b2bName?: string;
  modelSap?: string;
  color?: string;
  orgId: Id;
  orgCode: string;
  orgName: string;
  /** "Y": bought through an agent; "N": from the maker. */
  isFenXiao: 'Y' | 'N';
  agentCode?: string;
  agentName?: string;
  agentKdvCode?: string;
  agentShareFlag?: string;
  materialGroup?: string;
  materialGroupName?: string;
  priceGroup?: string;
  /** "N": not on sale. */
  isSell?: string;
  /** 1 emergency, 2 routine, 3 both. */
  purchaseType?: number;
  quantity: number;
  price?: number;
  standardPrice?: number;
  /** Volume of one unit in m³. */
  loadVolume?: number;
  makeUpType?: string;
  productLabel?: string;
  policyId?: Id;
}

/** A group of the cart with its lines. */
export interface CartContent {
  cartDTOs?: CartLine[];
  /** The available policies of each product, by product id. */
  policyMap?: Record<string, PricePolicy[]>;
  orgAndGroup: string;
  customerModel?: { kdvCode: string };
}

export interface ShippingAddress {
  id: Id;
  address: string;
  orgId?: Id;
  contactPerson?: string;
  contactPersonTel?: string;
  provinceCode?: string;
  cityCode?: string;
  areaCode?: string;
  /** "A": the region is valid. */
  regionStatus?: string;
  shareWarehouseId?: Id;
}

export interface BillTo {
  id: Id;
  drawerName: string;
}

/** The result of an order: a reason, a way to pay or the number of the new order. */
export interface OrderSubmitted {
  code?: string | number;
  frontMsg?: { msgDesc?: string; tip?: string };
  weCharUrl?: string;
  serviceFeeCode?: string;
  b2bOrderCode?: string;
  orderCode?: string;
  error?: string;
  msg?: string;
  b2berror?: string;
}
