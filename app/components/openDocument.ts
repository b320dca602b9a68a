import { download } from '../platform/transfer';
import { viewer } from '../platform/viewer';

/** Fetches a document and shows it in the phone's own viewer; false when it can't be fetched. */
export async function openDocument(address: string, fileName: string): Promise<boolean> {
  try {
    await viewer.open(await download(address, fileName), fileName);
    return true;
  } catch {
    return false;
  }
}
