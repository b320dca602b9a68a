/** By this the web server knows a request that the browser sends again by itself. */
export const requestId = (): Record<string, string> => ({
  requestid: `${Date.now()}-${Math.random()}`,
});
