/** Only the web server needs such a number, and phones ask the back ends directly. */
export const requestId = (): Record<string, string> => ({});
