import type { Id } from '../../api/records/common';

/** An account of the dealer that can look after stores. */
export interface Keeper {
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

export const isManaging = ({ type }: Keeper) => type === 'admin';
export const kindOf = (keeper: Keeper) => (isManaging(keeper) ? '管理账号' : '用户账号');
