import { page } from '../../core/router/registry';

/** People who may buy: what is known of them, what they may buy, and what was said to them. */
export const customerRoutes = {
  UserList: page(() => import('./UserList')),
  UserEntry: page(() => import('./UserEntry')),
  UserDetail: page(() => import('./UserDetail'), { recordOf: 'id' }),
  BaseInfo: page(() => import('./BaseInfo')),
  AddHouseInfo: page(() => import('./AddHouseInfo')),
  EditHouseInfo: page(() => import('./EditHouseInfo')),
  SalesOpportunity: page(() => import('./SalesOpportunity')),
  SalesOpportunityList: page(() => import('./SalesOpportunityList')),
  SalesOpportunityDetail: page(() => import('./SalesOpportunityDetail'), { recordOf: 'id' }),
  FollowDetail: page(() => import('./FollowDetail'), { recordOf: 'id' }),
  MakeFollowPlan: page(() => import('./MakeFollowPlan')),
  FillFollowRecord: page(() => import('./FillFollowRecord')),
  VisitDetail: page(() => import('./VisitDetail'), { recordOf: 'id' }),
  MakeVisitPlan: page(() => import('./MakeVisitPlan')),
  FillVisitRecord: page(() => import('./FillVisitRecord')),
};
