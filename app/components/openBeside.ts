import { confirm } from '../core/popups/dialogs';
import { ShownError } from '../core/ShownError';
import { newWindow } from '../platform/newWindow';

/** Offers a page of another site: the press on it lets the browser open a window. */
export async function offerBeside(address: string, content: string): Promise<void> {
  if (!(await confirm({ content, ok: '打开' }))) return;
  const shown = newWindow?.(address);
  if (!shown) throw new ShownError('浏览器阻止了新窗口，请允许后重试');
  await shown;
}

/**
 * Shows a page of another site. Many let no other page frame them, so in a browser it stands beside the
 * app, and this ends once the user is back from there; on phones `inApp` shows it.
 */
export async function openBeside<T>(address: string, inApp: () => T): Promise<T | undefined> {
  if (!newWindow) return inApp();
  // After a long request the press that led here no longer counts.
  await (newWindow(address) ?? offerBeside(address, '网页已准备好，将在新窗口中打开'));
  return undefined;
}
