/**
 * Opens a page of another site in a new window; resolves when the user returns. Returns undefined if the
 * browser refuses, because it only opens windows right after a tap.
 */
export function newWindow(address: string): Promise<void> | undefined {
  // A "javascript:" address would run with the app's rights.
  if (!/^https?:$/.test(new URL(address, location.href).protocol))
    throw new Error('无法打开该网页');
  const openedWindow = window.open(address, '_blank');
  if (!openedWindow) return undefined;
  openedWindow.opener = null;
  return new Promise(resolve => window.addEventListener('focus', () => resolve(), { once: true }));
}
