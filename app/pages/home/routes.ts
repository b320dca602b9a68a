import type { Id } from '../../api/records/common';
import { page } from '../../core/router/registry';

export const homeRoutes = {
  /** A page that the maker has designed, opened from another one */
  rt: page<{ id: Id }>(() => import('./DesignPage'), { recordOf: 'id' }),
};
