import { dms } from '../../api';
import { showImages } from '../../core/popups/dialogs';
import { ShownError } from '../../core/ShownError';

/** Pictures of the signed receipts. */
export async function loadReceipts(documentNum: string): Promise<string[]> {
  const { data } = await dms('toOmsView', { documentNum });
  return Array.isArray(data) ? data : [];
}

export function showReceipts(pictures: string[]) {
  if (!pictures.length) throw new ShownError('暂无回单影像');
  return showImages(pictures);
}
