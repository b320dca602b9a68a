import type { Page } from '../../core/router/registry';

/** Where the maker and agents sell at prices of their own: for building sites, in packages, under offers. */
export const zoneRoutes = {
  SelectEngineeringProject: {
    load: () => import('./SelectEngineeringProject'),
    headerShown: false,
    inside: true,
  },
} satisfies Record<string, Page>;
