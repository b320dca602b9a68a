import { download } from '../platform/transfer';
import { viewer } from '../platform/viewer';
import { openExternalPage } from './openExternalPage';

/** Downloads a document and opens it in the phone's viewer. Resolves with false if that fails. */
export async function openDocument(address: string, fileName: string): Promise<boolean> {
  try {
    const file = await download(address, fileName);
    // If scripts can't read the file, the browser can still show it.
    await (file === address ? openExternalPage(address, () => {}) : viewer.open(file, fileName));
    return true;
  } catch {
    return false;
  }
}
