import { MainApiClient as api, ask } from '../../../api';
import type { Notice } from '../../../api/records/messages';
import { isOpenMessage } from '../message';

/** Marks it as read. Nothing waits for it; it is shown as read once the back end knows. */
export async function markRead(notice: Notice, change: (changes: Partial<Notice>) => void) {
  if (!isOpenMessage(notice)) return;
  try {
    await ask(api.priceMessage_readnd_POST, { priceMessageId: notice.id, type: '' });
    change({ status: '1' });
  } catch {
    // It stays unread, and is marked with the next look at it.
  }
}
