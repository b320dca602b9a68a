import { page } from '../../core/router/registry';

/** Display samples: machines that stores show to customers. */
export const sampleRoutes = {
  PrototypeManagement: page(() => import('./PrototypeManagement')),
};
