export interface CartLine {
  id: number;
  customerId: number;
  productId: number;
  quantity: number;
  /** Put there by buying at once, with the policy chosen then. */
  boughtNow?: boolean;
  policyId?: string;
}

export interface OrderLine {
  id: number;
  productId: number;
  quantity: number;
  price: number;
  policyId?: string;
  retailPrice?: number;
}

export interface Order {
  id: number;
  code: string;
  customerId: number;
  /** Who delivers it: the maker, or an agent by its dealer code. */
  supplier: string;
  orgAndGroup: string;
  lines: OrderLine[];
  total: number;
  deliveryCode: string;
  /** Contact, address and remark as they were submitted. */
  contact: string;
  phone: string;
  address: string;
  remark: string;
  created: string;
  status: 'placed' | 'cancelled';
  feeCode: string;
  /** Told for what is paid online, piece by piece. */
  paidOnline?: boolean;
}

/** The fee for a delivery to an end user's door; it can be paid once. */
export interface FeeDocument {
  code: string;
  customerId: number;
  orderCode: string;
  orderId: number;
  items: { productId: number; quantity: number; fee: number }[];
  amount: number;
  created: string;
  expires: string;
  paid?: { at: string; how: '余额支付' | '在线支付'; invoiceType: string };
}
