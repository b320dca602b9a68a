import { page } from '../../core/router/registry';

/** Display samples: machines that stores show to customers. */
export const sampleRoutes = {
  /** 样机管理 */
  PrototypeManagement: page(() => import('./PrototypeManagement')),
};
