import type { TickItem } from '../../core/popups/ticks';
import type { Id } from './common';

/** An account that the dealer's main account looks after. */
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

/** A place to which goods are sent, with the organisation and material group that it serves. */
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

/** What an account can be given: a position, a role, a warehouse. */
export interface AccountRight extends TickItem {
  id: Id;
  /** Marks a position that needs papers, which this app can't make. */
  desc?: unknown;
}

/** An account that a phone's number belongs to. */
export interface PhoneOwner {
  name: string;
  account: string;
}

/** An account of the dealer that can look after stores. */
export interface StoreKeeper {
  id: Id;
  type?: string;
  /** Joined by ",". */
  loginSystem_name?: string;
  account?: string;
  userName?: string;
  mdmCode?: string;
  mobile?: string;
  email?: string;
  ip?: string;
  businessFlagName?: string;
}

/** What an account may do and is told. Each list holds all that there is, with a tick for what it has. */
export interface HeldRights {
  workList?: AccountRight[];
  baseMatklList?: AccountRight[];
  roleList?: AccountRight[];
  shopCkList?: AccountRight[];
  dealList?: AccountRight[];
  noticeList?: AccountRight[];
}
