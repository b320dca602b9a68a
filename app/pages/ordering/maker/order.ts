import type { Id } from '../../../api/records/common';
import type { Balance, SettledLine } from '../../../api/records/orderForms';
import type { MakerOrderFields } from '../../../business/order/maker';
import type { Order, OrderLine } from '../../../business/order/order';

/** A line with its data from the settlement. */
export interface MakerLine extends Omit<SettledLine, 'price'>, OrderLine {
  /** The stock of the maker, and of the dealer. */
  inventory?: number;
  myNum?: number;
}

export interface OrderFromMaker extends Order<MakerLine>, MakerOrderFields {
  /** Id of the earlier order that is repeated. */
  repeats?: Id;
  orgAndGroup: string;
  /** Policies and cart ids of the lines, joined by commas. */
  versions: string;
  cartIds: string;
  /** 1 urgent, 2 routine. */
  purchaseType: 1 | 2;
  balance: Balance;
  /** The balance depends on the week in which the goods are requested. */
  byWeek: boolean;
  /** Orders to this organisation contain nothing about the end user. */
  isZhsh: boolean;
  /** Partners' goods have no invoice to choose and no delivery fee, and can be paid online. */
  isEcologyGoods: boolean;
  /** The goods may arrive before the requested week. */
  early: boolean;
  payOnline: boolean;
}

export const isRoutine = ({ purchaseType }: OrderFromMaker) => purchaseType === 2;

/** Whether the order needs the end user's details and retail prices. */
export const asksUser = ({ method, isZhsh, isEcologyGoods }: OrderFromMaker) =>
  !!method?.endUser && !isZhsh && !isEcologyGoods;
