import type { Id } from '../../../api/records/common';
import type { Balance, SettledLine } from '../../../api/records/orderForms';
import type { MakerOrderFields } from '../../../business/order/maker';
import type { Order, OrderLine } from '../../../business/order/order';

/** A line as the settlement bills it. */
export interface MakerLine extends Omit<SettledLine, 'price'>, OrderLine {
  /** What the maker has of it, and the dealer itself. */
  inventory?: number;
  myNum?: number;
}

/** An order from the maker, before it is placed. */
export interface OrderFromMaker extends Order<MakerLine>, MakerOrderFields {
  /** The earlier order that it repeats. */
  repeats?: Id;
  orgAndGroup: string;
  /** The policies of the lines, and their places in the cart, joined by ",". */
  versions: string;
  cartIds: string;
  /** 1 urgent, 2 routine. */
  purchaseType: 1 | 2;
  balance: Balance;
  /** The money counts by the week in which the goods are wanted. */
  byWeek: boolean;
  /** Orders of this organisation tell nothing of the end user. */
  isZhsh: boolean;
  /** Partners' goods: no invoice to choose, no delivery fee, and they can be paid online. */
  isEcologyGoods: boolean;
  /** They may come before the week that was asked for. */
  early: boolean;
  payOnline: boolean;
}

export const isRoutine = ({ purchaseType }: OrderFromMaker) => purchaseType === 2;

/** Whether the order asks who the end user is, and at what price the dealer sells. */
export const asksUser = ({ method, isZhsh, isEcologyGoods }: OrderFromMaker) =>
  !!method?.endUser && !isZhsh && !isEcologyGoods;
