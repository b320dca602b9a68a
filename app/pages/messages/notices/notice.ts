import { MainApiClient as api, ask } from '../../../api';
import type { Id } from '../../../api/records/common';
import { isOpen, type Message } from '../message';

/** What the dealer is told. */
export interface Notice extends Message {
  createdDate?: string;
  dec?: string;
  /** Whom to follow up: "user@778". */
  orderCode?: string;
  custId?: Id;
  account?: string;
}

/** Marks it as read. Nothing waits for it; it is shown as read once the back end knows. */
export async function markRead(notice: Notice, change: (changes: Partial<Notice>) => void) {
  if (!isOpen(notice)) return;
  try {
    await ask(api.priceMessage_readnd_POST, { priceMessageId: notice.id, type: '' });
    change({ status: '1' });
  } catch {
    // It stays unread, and is marked with the next look at it.
  }
}
