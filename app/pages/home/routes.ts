import type { Id } from '../../api/records/common';
import { page } from '../../core/router/registry';

export const homeRoutes = {
  rt: page<{ id: Id }>(() => import('./DesignPage'), { recordOf: 'id' }),
};
