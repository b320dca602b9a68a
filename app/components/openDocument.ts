import { download } from '../platform/transfer';
import { viewer } from '../platform/viewer';
import { openBeside } from './openBeside';

/** Fetches a document and shows it in the phone's own viewer; false when it can't be fetched. */
export async function openDocument(address: string, fileName: string): Promise<boolean> {
  try {
    const file = await download(address, fileName);
    // Where no script may read it, the browser can still show it.
    await (file === address ? openBeside(address, () => {}) : viewer.open(file, fileName));
    return true;
  } catch {
    return false;
  }
}
