import type { linking } from './linking';

/** Phones have no address bar, only links, which React Navigation opens. */
export const useAddress = (links: ReturnType<typeof linking>, _closings: number) => ({
  linking: links,
  initialState: undefined,
});
