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
