/**
 * Opens a page of another site in a new window; resolves once the user is back. Undefined if the browser
 * refuses: it opens windows only right after a press.
 */
export function newWindow(address: string): Promise<void> | undefined {
  // "javascript:" would run as the app's own.
  if (!/^https?:$/.test(new URL(address, location.href).protocol))
    throw new Error('无法打开该网页');
  const opened = window.open(address, '_blank');
  if (!opened) return undefined;
  opened.opener = null;
  return new Promise(back => window.addEventListener('focus', () => back(), { once: true }));
}
