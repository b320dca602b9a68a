/** Phones have no reload. */
export const askBeforeUnload = () => () => {};
export const allowLink = () => {};
