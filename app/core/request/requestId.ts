/** Phones ask the back ends themselves, which know no such number. */
export const requestId = (): Record<string, string> => ({});
