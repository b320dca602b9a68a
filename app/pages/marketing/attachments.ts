import type { Id } from '../../api/records/common';
import type { UploadItem } from '../../ComponentLibrary';

/** A file of a stored record. */
export interface Attachment {
  id: Id;
  attachPath: string;
  attachFormat?: string;
  attachName?: string;
}

/** Stored files as an uploader holds them. */
export const uploadsOf = (files: Attachment[] = []): UploadItem[] =>
  files.map(({ id, attachPath }) => ({ businessId: id, path: attachPath }));

export const fileIds = (items: UploadItem[] = []) => items.map(({ businessId }) => businessId);
