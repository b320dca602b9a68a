/** Whether the device knows that it has no network. */
export const isOffline = () => !navigator.onLine;

/** Resolves when the device has a network again. */
export const networkReturns = () =>
  new Promise<void>(resolve => addEventListener('online', () => resolve(), { once: true }));
