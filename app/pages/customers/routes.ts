import type { Id } from '../../api/records/common';
import { page } from '../../core/router/registry';

/** Customers and potential customers. */
export const customerRoutes = {
  /** 用户运营 */
  UserList: page<import('./UserList').Params>(() => import('./UserList')),
  /** 意向用户录入, 新增销售机会: for a new customer */
  UserEntry: page<import('./UserEntry').Params>(() => import('./UserEntry'), { inside: true }),
  /** 用户详情 */
  UserDetail: page<{ id: Id }>(() => import('./UserDetail'), { recordOf: 'id' }),
  /** 编辑基本信息 */
  BaseInfo: page<import('./BaseInfo').Params>(() => import('./BaseInfo')),
  /** 新增房屋及家电 */
  AddHouseInfo: page<{ userId: Id }>(() => import('./AddHouseInfo')),
  /** 编辑全屋家电信息 */
  EditHouseInfo: page<{ userId: Id; id: Id }>(() => import('./EditHouseInfo')),
  /** 新增销售机会, 编辑销售机会: for an existing customer */
  SalesOpportunity: page<{ userId: Id; id?: Id }>(() => import('./SalesOpportunity')),
  /** 销售机会 */
  SalesOpportunityList: page(() => import('./SalesOpportunityList')),
  /** 销售机会详情 */
  SalesOpportunityDetail: page<import('./contacts/kinds').ContactTarget>(
    () => import('./SalesOpportunityDetail'),
    { recordOf: 'id' },
  ),
  /** 跟进详情 */
  FollowDetail: page<import('./contacts/kinds').ContactTarget>(() => import('./FollowDetail'), {
    recordOf: 'id',
  }),
  /** 制定跟进计划 */
  MakeFollowPlan: page<import('./contacts/kinds').ContactTarget>(() => import('./MakeFollowPlan')),
  /** 填写跟进记录 */
  FillFollowRecord: page<import('./contacts/kinds').ContactTarget>(
    () => import('./FillFollowRecord'),
  ),
  /** 回访详情 */
  VisitDetail: page<import('./contacts/kinds').ContactTarget>(() => import('./VisitDetail'), {
    recordOf: 'id',
  }),
  /** 制定回访计划 */
  MakeVisitPlan: page<import('./contacts/kinds').ContactTarget>(() => import('./MakeVisitPlan')),
  /** 填写回访记录 */
  FillVisitRecord: page<import('./contacts/kinds').ContactTarget>(
    () => import('./FillVisitRecord'),
  ),
};
