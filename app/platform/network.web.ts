/** Whether the device knows that it has no network. */
export const isOffline = () => !navigator.onLine;
