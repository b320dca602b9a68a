import type { Id } from './common';
/** What the main back end says of a file. */
export interface StoredFile {
  flag?: unknown;
  businessId: string;
  url: string;
  id?: string;
  msg?: string;
  message?: string;
}

/** A file of a stored record. */
export interface Attachment {
  id: Id;
  attachPath: string;
  attachFormat?: string;
  attachName?: string;
}
