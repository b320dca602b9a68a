import { MainApiClient as api, ask } from '../../../api';
import type { Id } from '../../../api/records/common';
import { decoded } from '../../../core/request';

/** What the dealer is told; what it is about decides what can be done. */
export interface Notice {
  id: Id;
  /** "0": unread, or not followed up. */
  status: string;
  targetUrl: string;
  title: string;
  createdDate?: string;
  content?: string;
  dec?: string;
  orgName?: string;
  /** The record that it is about. */
  sourceId: Id;
  /** More about it: a record as JSON, or a page's address. */
  sourceUrl?: string;
  /** Whom to follow up: "user@778". */
  orderCode?: string;
  custId?: Id;
  account?: string;
}

export const isUnread = ({ status }: Notice) => `${status}` === '0';

/** What more is told about its record. */
export const sourceOf = ({ sourceUrl }: Notice): Record<string, string | undefined> =>
  decoded(sourceUrl) ?? {};

/** Marks it as read. Nothing waits for it; it is shown as read once the back end knows. */
export async function markRead(notice: Notice, change: (changes: Partial<Notice>) => void) {
  if (!isUnread(notice)) return;
  try {
    await ask(api.priceMessage_readnd_POST, { priceMessageId: notice.id, type: '' });
    change({ status: '1' });
  } catch {
    // It stays unread, and is marked with the next look at it.
  }
}
