/** Calls `run` after pending requests have been sent: browsers send nothing while a script is running. */
export const afterRequests = (run: () => void) => {
  setTimeout(run);
};
