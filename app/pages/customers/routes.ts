import type { Id } from '../../api/records/common';
import { page } from '../../core/router/registry';

/** People who may buy: what is known of them, what they may buy, and what was said to them. */
export const customerRoutes = {
  UserList: page<import('./UserList').Params>(() => import('./UserList')),
  UserEntry: page<import('./UserEntry').Params>(() => import('./UserEntry'), { inside: true }),
  UserDetail: page<{ id: Id }>(() => import('./UserDetail'), { recordOf: 'id' }),
  BaseInfo: page<import('./BaseInfo').Params>(() => import('./BaseInfo')),
  AddHouseInfo: page<{ userId: Id }>(() => import('./AddHouseInfo')),
  EditHouseInfo: page<{ userId: Id; id: Id }>(() => import('./EditHouseInfo')),
  SalesOpportunity: page<{ userId: Id; id?: Id }>(() => import('./SalesOpportunity')),
  SalesOpportunityList: page(() => import('./SalesOpportunityList')),
  SalesOpportunityDetail: page<import('./contacts/kinds').About>(
    () => import('./SalesOpportunityDetail'),
    { recordOf: 'id' },
  ),
  FollowDetail: page<import('./contacts/kinds').About>(() => import('./FollowDetail'), {
    recordOf: 'id',
  }),
  MakeFollowPlan: page<import('./contacts/kinds').About>(() => import('./MakeFollowPlan')),
  FillFollowRecord: page<import('./contacts/kinds').About>(() => import('./FillFollowRecord')),
  VisitDetail: page<import('./contacts/kinds').About>(() => import('./VisitDetail'), {
    recordOf: 'id',
  }),
  MakeVisitPlan: page<import('./contacts/kinds').About>(() => import('./MakeVisitPlan')),
  FillVisitRecord: page<import('./contacts/kinds').About>(() => import('./FillVisitRecord')),
};
