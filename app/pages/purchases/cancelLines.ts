import { MainApiClient as api, ask } from '../../api';
import type { Id } from '../../api/records/common';

interface Lines {
  /** Cancels this line completely. */
  id?: Id;
  /** Cancels some pieces of several lines: "1,2" and "3,1" mean 3 pieces of line 1, and 1 of line 2. */
  ids?: string;
  nums?: string;
  cancelReason?: string;
}

/** Cancels a part of an order from the maker. */
export const cancelLines = (lines: Lines): Promise<unknown> =>
  ask(api.order_cancelLinend_POST, lines);
