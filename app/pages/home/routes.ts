import type { Page } from '../../core/router/registry';

export const homeRoutes = {
  rt: { load: () => import('./DesignPage'), headerShown: false, recordOf: ({ id }) => `${id}` },
} satisfies Record<string, Page>;
