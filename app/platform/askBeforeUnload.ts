/** Phones have no reload. */
export const askBeforeUnload = () => () => {};
