/** A phone shows its own picture while the app loads; nothing of ours is left to hide. */
export const hideWelcome = () => {};
