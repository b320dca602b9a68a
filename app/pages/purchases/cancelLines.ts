import { MainApiClient as api, ask } from '../../api';
import type { Id } from '../../api/records/common';

interface Lines {
  /** One line as a whole, */
  id?: Id;
  /** or so many pieces of some: "1,2" and "3,1". */
  ids?: string;
  nums?: string;
  cancelReason?: string;
}

/** Calls off a part of an order from the maker. */
export const cancelLines = (lines: Lines): Promise<unknown> =>
  ask(api.order_cancelLinend_POST, lines);
