import { isGridManager, isSinkingStaff, isStoreStaff } from '../../../ComponentLibrary';
import { isOne } from '../../../core/CommonUtils';
import type { UserModelState } from '../../../core/store';

type User = Pick<UserModelState, 'account' | 'showOperatorCore' | 'showExclusiveCore'>;

/** Staff who look after a region see their tasks instead of a dealer's home page. */
export const hasTasks = ({ account }: Pick<User, 'account'>) =>
  isGridManager(account) || isSinkingStaff(account);

/**
 * The figures that an account sees first: 1 for the dealer's own, 2 for its specialty stores, 0 for
 * none.
 */
export function initialFigures({ account, showOperatorCore, showExclusiveCore }: User) {
  if (isStoreStaff(account) || isOne(showOperatorCore)) return 1;
  return isOne(showExclusiveCore) ? 2 : 0;
}
