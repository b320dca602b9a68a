/** With this id, the web server recognises a request that the browser has repeated by itself. */
export const requestId = (): Record<string, string> => ({
  requestid: `${Date.now()}-${Math.random()}`,
});
