import { page } from '../../core/router/registry';

/** Machines on display in stores. */
export const sampleRoutes = {
  PrototypeManagement: page(() => import('./PrototypeManagement')),
};
