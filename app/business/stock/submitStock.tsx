import { submit } from '../../api';
import { open } from '../../core/popups/open';
import { ShownError } from '../../core/ShownError';
import { InventoryReconciliationMask } from '../statements/InventoryReconciliationMask';

/**
 * Submits what takes goods from the stock: a sale, or a transfer. The gateway refuses it while statements are
 * overdue. The user then gets a reminder of them instead of an error message.
 */
export const submitStock: typeof submit = async (...args) => {
  const answer = await submit(...args);
  const { overdue } = answer;
  if (!overdue) return answer;
  await open(close => (
    <InventoryReconciliationMask visible list={overdue} closeMask={() => close()} />
  ));
  throw new ShownError('', 'silent');
};
