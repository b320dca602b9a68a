/** Opens a page of another site beside the app's own; ends once its user is back from there. */
export async function newWindow(address: string): Promise<void> {
  // "javascript:" would run as the app's own.
  const isPage = /^https?:$/.test(new URL(address, location.href).protocol);
  const opened = isPage && window.open(address, '_blank');
  if (!opened) throw new Error('浏览器阻止了新窗口，请允许后重试');
  opened.opener = null;
  await new Promise(back => window.addEventListener('focus', back, { once: true }));
}
