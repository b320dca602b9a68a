import type { Attachment } from '../../api/records/files';
import type { UploadItem } from '../../ComponentLibrary';

/** Stored files as items of an uploader. */
export const uploadsOf = (files: Attachment[] = []): UploadItem[] =>
  files.map(({ id, attachPath }) => ({ businessId: id, path: attachPath }));

export const fileIds = (items: UploadItem[] = []) => items.map(({ businessId }) => businessId);
