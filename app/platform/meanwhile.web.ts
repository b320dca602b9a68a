/** Runs it a moment later, so that requests go out first: a browser sends nothing while a script runs. */
export const meanwhile = (run: () => void) => {
  setTimeout(run);
};
