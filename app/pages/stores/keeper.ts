import type { StoreKeeper } from '../../api/records/accounts';

export const isManaging = ({ type }: StoreKeeper) => type === 'admin';
export const keeperKind = (keeper: StoreKeeper) => (isManaging(keeper) ? '管理账号' : '用户账号');
