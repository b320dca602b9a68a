import type { Params } from '../../core/NavigationService';
import type { Page } from '../../core/router/registry';

const recordOf = ({ id }: Params) => `${id}`;

/** People who may buy: what is known of them, what they may buy, and what was said to them. */
export const customerRoutes = {
  UserList: { load: () => import('./UserList'), headerShown: false },
  UserEntry: { load: () => import('./UserEntry'), headerShown: false },
  UserDetail: { load: () => import('./UserDetail'), headerShown: false, recordOf },
  BaseInfo: { load: () => import('./BaseInfo'), headerShown: false },
  AddHouseInfo: { load: () => import('./AddHouseInfo'), headerShown: false },
  EditHouseInfo: { load: () => import('./EditHouseInfo'), headerShown: false },
  SalesOpportunity: { load: () => import('./SalesOpportunity'), headerShown: false },
  SalesOpportunityList: { load: () => import('./SalesOpportunityList'), headerShown: false },
  SalesOpportunityDetail: {
    load: () => import('./SalesOpportunityDetail'),
    headerShown: false,
    recordOf,
  },
  FollowDetail: { load: () => import('./FollowDetail'), headerShown: false, recordOf },
  MakeFollowPlan: { load: () => import('./MakeFollowPlan'), headerShown: false },
  FillFollowRecord: { load: () => import('./FillFollowRecord'), headerShown: false },
  VisitDetail: { load: () => import('./VisitDetail'), headerShown: false, recordOf },
  MakeVisitPlan: { load: () => import('./MakeVisitPlan'), headerShown: false },
  FillVisitRecord: { load: () => import('./FillVisitRecord'), headerShown: false },
} satisfies Record<string, Page>;
