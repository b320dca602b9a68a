import { page } from '../../core/router/registry';

export const homeRoutes = {
  rt: page(() => import('./DesignPage'), { recordOf: 'id' }),
};
