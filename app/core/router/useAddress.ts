import type { linking } from './linking';

/** Phones have no addresses, only links, which the toolkit follows. */
export const useAddress = (links: ReturnType<typeof linking>) => ({
  linking: links,
  initialState: undefined,
});
