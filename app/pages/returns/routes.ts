import type { Page } from '../../core/router/registry';

/** What goes back, from buyers to sellers and from dealers to the maker. */
export const returnRoutes = {
  NewChannelProReturn: { load: () => import('./NewChannelProReturn'), headerShown: false },
  PurchaseReturn: { load: () => import('./PurchaseReturn'), headerShown: false },
  ChannelReturnList: {
    load: () => import('./ChannelReturnList'),
    headerShown: false,
    // What it asks the back end is one of its params.
    inside: true,
  },
  ReturnDetailsXS: { load: () => import('./ReturnDetailsXS'), headerShown: false },
  ReturnDetailsCG: { load: () => import('./ReturnDetailsCG'), headerShown: false },
} satisfies Record<string, Page>;
