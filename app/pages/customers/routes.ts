import type { Params } from '../../core/NavigationService';
import { page } from '../../core/router/registry';

const recordOf = ({ id }: Params) => `${id}`;

/** People who may buy: what is known of them, what they may buy, and what was said to them. */
export const customerRoutes = {
  UserList: page(() => import('./UserList')),
  UserEntry: page(() => import('./UserEntry')),
  UserDetail: page(() => import('./UserDetail'), { recordOf }),
  BaseInfo: page(() => import('./BaseInfo')),
  AddHouseInfo: page(() => import('./AddHouseInfo')),
  EditHouseInfo: page(() => import('./EditHouseInfo')),
  SalesOpportunity: page(() => import('./SalesOpportunity')),
  SalesOpportunityList: page(() => import('./SalesOpportunityList')),
  SalesOpportunityDetail: page(() => import('./SalesOpportunityDetail'), { recordOf }),
  FollowDetail: page(() => import('./FollowDetail'), { recordOf }),
  MakeFollowPlan: page(() => import('./MakeFollowPlan')),
  FillFollowRecord: page(() => import('./FillFollowRecord')),
  VisitDetail: page(() => import('./VisitDetail'), { recordOf }),
  MakeVisitPlan: page(() => import('./MakeVisitPlan')),
  FillVisitRecord: page(() => import('./FillVisitRecord')),
};
