import type { Page } from '../../core/router/registry';

/** The machines that stores show. */
export const sampleRoutes = {
  PrototypeManagement: { load: () => import('./PrototypeManagement'), headerShown: false },
} satisfies Record<string, Page>;
