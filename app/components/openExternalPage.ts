import { confirm } from '../core/popups/dialogs';
import { ShownError } from '../core/ShownError';
import { newWindow } from '../platform/newWindow';

/** Asks first, because browsers only open a new window right after a press. */
export async function offerNewWindow(address: string, content: string): Promise<void> {
  if (!(await confirm({ content, ok: '打开' }))) return;
  const windowClosed = newWindow?.(address);
  if (!windowClosed) throw new ShownError('浏览器阻止了新窗口，请允许后重试');
  await windowClosed;
}

/**
 * Shows a page of another site. Many sites can't be framed, so browsers open a new window, and the promise
 * resolves when the user comes back from it. On phones `inApp` shows the page.
 */
export async function openExternalPage<T>(address: string, inApp: () => T): Promise<T | undefined> {
  if (!newWindow) return inApp();
  // Browsers may block the window if a long request has followed the press.
  await (newWindow(address) ?? offerNewWindow(address, '网页已准备好，将在新窗口中打开'));
  return undefined;
}
