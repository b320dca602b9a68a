import type { Id } from './common';
/** A file at the main back end. */
export interface StoredFile {
  flag?: unknown;
  businessId: string;
  url: string;
  id?: string;
  msg?: string;
  message?: string;
}

export interface Attachment {
  id: Id;
  attachPath: string;
  attachFormat?: string;
  attachName?: string;
}
