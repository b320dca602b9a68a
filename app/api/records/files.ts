/** What the main back end says of a file. */
export interface StoredFile {
  flag?: unknown;
  businessId: string;
  url: string;
  id?: string;
  msg?: string;
  message?: string;
}
