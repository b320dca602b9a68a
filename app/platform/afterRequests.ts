/** Phones send requests in the background, so `run` is called at once. */
export const afterRequests = (run: () => void) => run();
