/** Phones want to know at once what they are to show. */
export const meanwhile = (run: () => void) => run();
