import type { Page } from '../../core/router/registry';

/** What goes back, from buyers to sellers and from dealers to the maker. */
export const returnRoutes = {
  ReturnDetailsXS: { load: () => import('./ReturnDetailsXS'), headerShown: false },
  ReturnDetailsCG: { load: () => import('./ReturnDetailsCG'), headerShown: false },
} satisfies Record<string, Page>;
