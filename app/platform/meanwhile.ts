/** Phones run it at once. */
export const meanwhile = (run: () => void) => run();
