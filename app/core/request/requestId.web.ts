/** With this number the web server recognises a request that the browser sends twice by itself. */
export const requestId = (): Record<string, string> => ({
  requestid: `${Date.now()}-${Math.random()}`,
});
