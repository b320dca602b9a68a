import { page } from '../../core/router/registry';

/** The machines that stores show. */
export const sampleRoutes = {
  PrototypeManagement: page(() => import('./PrototypeManagement')),
};
