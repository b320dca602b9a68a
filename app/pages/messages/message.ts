import type { Id } from '../../api/records/common';
import { decoded } from '../../core/request';

/** What the dealer is told, or has to do. */
export interface Message {
  id: Id;
  /** "0" while it is unread, or to be done. */
  status: string;
  /** Its kind, which decides what can be done. */
  targetUrl: string;
  title: string;
  content?: string;
  orgName?: string;
  /** The record that it is about. */
  sourceId: Id;
  /** More about it: a record as JSON, a code, or a page's address. */
  sourceUrl?: string;
}

export const isOpen = ({ status }: Message) => `${status}` === '0';

export type Source = Record<string, string | undefined>;

/** What more is told about its record; nothing where that is no record itself. */
export function sourceOf({ sourceUrl }: Message): Source {
  const source = decoded(sourceUrl);
  return source instanceof Object ? source : {};
}
