/** Only the web server needs this id, and phones send their requests to the back ends directly. */
export const requestId = (): Record<string, string> => ({});
