import type { Option } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { Balance } from '../../../api/records/orderForms';
import type { MakerOrderFields } from '../../../business/order/maker';
import type { Order } from '../../../business/order/order';
import type { BilledLine } from '../another';

export interface Params {
  /** The earlier order. */
  id: Id;
  /** What kind of order it was. */
  type?: string;
}

/** An earlier order that is placed once more. */
export interface RepeatedOrder extends Order<BilledLine>, MakerOrderFields {
  repeats?: Id;
  orgAndGroup: string;
  purchaseType?: number;
  balance: Balance;
  /** What is done at the end user's home. */
  services?: Option[];
}
