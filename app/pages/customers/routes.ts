import type { Id } from '../../api/records/common';
import { page } from '../../core/router/registry';

/** Customers and potential customers, their sales opportunities, and talks with them. */
export const customerRoutes = {
  UserList: page<import('./UserList').Params>(() => import('./UserList')),
  UserEntry: page<import('./UserEntry').Params>(() => import('./UserEntry'), { inside: true }),
  UserDetail: page<{ id: Id }>(() => import('./UserDetail'), { recordOf: 'id' }),
  BaseInfo: page<import('./BaseInfo').Params>(() => import('./BaseInfo')),
  AddHouseInfo: page<{ userId: Id }>(() => import('./AddHouseInfo')),
  EditHouseInfo: page<{ userId: Id; id: Id }>(() => import('./EditHouseInfo')),
  SalesOpportunity: page<{ userId: Id; id?: Id }>(() => import('./SalesOpportunity')),
  SalesOpportunityList: page(() => import('./SalesOpportunityList')),
  SalesOpportunityDetail: page<import('./contacts/kinds').ContactTarget>(
    () => import('./SalesOpportunityDetail'),
    { recordOf: 'id' },
  ),
  FollowDetail: page<import('./contacts/kinds').ContactTarget>(() => import('./FollowDetail'), {
    recordOf: 'id',
  }),
  MakeFollowPlan: page<import('./contacts/kinds').ContactTarget>(() => import('./MakeFollowPlan')),
  FillFollowRecord: page<import('./contacts/kinds').ContactTarget>(
    () => import('./FillFollowRecord'),
  ),
  VisitDetail: page<import('./contacts/kinds').ContactTarget>(() => import('./VisitDetail'), {
    recordOf: 'id',
  }),
  MakeVisitPlan: page<import('./contacts/kinds').ContactTarget>(() => import('./MakeVisitPlan')),
  FillVisitRecord: page<import('./contacts/kinds').ContactTarget>(
    () => import('./FillVisitRecord'),
  ),
};
