import { MainApiClient as api, ask } from '../../../api';
import type { Notice } from '../../../api/records/messages';
import { isOpenMessage } from '../message';

/** Marks a notice as read. Shows that only once the back end has confirmed it. */
export async function markNoticeAsRead(notice: Notice, change: (changes: Partial<Notice>) => void) {
  if (!isOpenMessage(notice)) return;
  try {
    await ask(api.priceMessage_readnd_POST, { priceMessageId: notice.id, type: '' });
    change({ status: '1' });
  } catch {
    // Stays unread until the notice is opened again.
  }
}
