import { isGridManager, isSinkingStaff, isStoreStaff } from '../../../ComponentLibrary';
import { isOne } from '../../../core/CommonUtils';
import type { UserModelState } from '../../../core/store';

type Who = Pick<UserModelState, 'account' | 'showOperatorCore' | 'showExclusiveCore'>;

/** Those who look after a region see their tasks in place of a dealer's page. */
export const hasTasks = ({ account }: Pick<Who, 'account'>) =>
  isGridManager(account) || isSinkingStaff(account);

/** Which figures an account starts with: 1 the dealer's own, 2 its specialty stores, 0 none. */
export function startingFigures({ account, showOperatorCore, showExclusiveCore }: Who) {
  if (isStoreStaff(account) || isOne(showOperatorCore)) return 1;
  return isOne(showExclusiveCore) ? 2 : 0;
}
