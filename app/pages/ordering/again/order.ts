import type { Option } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { Balance } from '../../../api/records/orderForms';
import type { MakerOrderFields } from '../../../business/order/maker';
import type { Order } from '../../../business/order/order';
import type { BilledLine } from '../orderWithoutCart';

export interface Params {
  /** Id of the earlier order. */
  id: Id;
  /** The kind of the earlier order. */
  type?: string;
}

export interface RepeatedOrder extends Order<BilledLine>, MakerOrderFields {
  repeats?: Id;
  orgAndGroup: string;
  purchaseType?: number;
  balance: Balance;
  /** Services at the end user's home. */
  services?: Option[];
}
