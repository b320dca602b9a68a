import type { TickItem } from '../../core/popups/ticks';
import type { Id } from './common';

/** A sub-account, which the dealer's main account manages. */
export interface SubAccount {
  id: Id;
  loginAccount: string;
  /** "user", or a manager's account. */
  accountType: string;
  status: 'active' | 'inActive';
  contactPerson?: string;
  contactTel?: string;
  email?: string;
  workNames?: string;
  marketingManagerFlag?: string | number;
}

/** A delivery address, with its organisation and material group. */
export interface ShipTo {
  code: string;
  address: string;
  province?: string;
  city?: string;
  area?: string;
  contactPerson?: string;
  contactPersonTel?: string;
  orgCode?: string;
  orgTitle?: string;
  matklCode?: string;
  matklName?: string;
}

/** A position, a role or a warehouse that an account can have. */
export interface AccountRight extends TickItem {
  id: Id;
  /** Marks a position that needs documents, which can't be handed in with this app. */
  desc?: unknown;
}

/** An account with the phone number that the user entered. */
export interface PhoneOwner {
  name: string;
  account: string;
}

/** An account of the dealer that can look after stores. */
export interface StoreKeeper {
  id: Id;
  type?: string;
  /** The systems that the account can use, joined by ",". */
  loginSystem_name?: string;
  account?: string;
  userName?: string;
  mdmCode?: string;
  mobile?: string;
  email?: string;
  ip?: string;
  businessFlagName?: string;
}

/** All rights and notices. Those of the account are ticked. */
export interface AccountRights {
  workList?: AccountRight[];
  baseMatklList?: AccountRight[];
  roleList?: AccountRight[];
  shopCkList?: AccountRight[];
  dealList?: AccountRight[];
  noticeList?: AccountRight[];
}
