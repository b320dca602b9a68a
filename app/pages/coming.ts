import type { Page } from '../core/router/registry';

/** Routes that other pages already open, with their titles, until their screens are there. */
const titles = {
  PriceTagManage: '价签管理',
  PriceTagCreate: '生成价签',
  PriceTagHistory: '历史价签',
  PriceTagView: '查看价签',
  UserList: '用户运营',
  UserEntry: '意向用户录入',
  UserDetail: '用户详情',
  BaseInfo: '编辑基本信息',
  EditHouseInfo: '编辑全屋家电信息',
  AddHouseInfo: '新增房屋及家电',
  SalesOpportunity: '新增销售机会',
  SalesOpportunityList: '销售机会',
  SalesOpportunityDetail: '销售机会详情',
  FollowDetail: '跟进详情',
  MakeFollowPlan: '制定跟进计划',
  FillFollowRecord: '填写跟进记录',
  VisitDetail: '回访详情',
  MakeVisitPlan: '制定回访计划',
  FillVisitRecord: '填写回访记录',
  Newclock: '',
  TerminalInspection: '',
  Commissioner: '问题转办',
  PersonCharge: '',
  Clockin: '巡店打卡记录',
  ClockinDetail: '打卡详情',
  ClockinDetailInfo: '详情信息',
  Rectification: '整改通知',
  NearbyStorePicker: '',
  StoreInfoCorrectWebView: '',
  GridTaskDetail: '网格任务详情',
  GridTasksWebView: '详情',
  Registered: '意向商家登记表',
  OnLineDetail: '我的入驻申请',
  SupplementaryInfomation: '',
  BankBranchSearch: '',
  ShopAgreement: '',
  CreateStore: '申请建店',
  OnboardingWebView: '我的入驻申请',
  O2OCenter: 'O2O中心',
  O2OCenterNotification: '总部通知',
  O2OCenterNotificationList: '',
  O2OCenterNotificationDetails: '资讯详情',
  O2OWebview: '',
  CloudShopWebView: '',
  O2OIncome: '我的收入(O2O)',
  SpecialtyReportDetail: '产品销售结构报表',
  AnnualReport: '',
  ReportOfAnnual: '澜岳专卖店年度报告',
  CoreFunctionEvaluation: '',
  PickupDetail: '',
  GrossProfitDetail: '',
  SalesEvaluationDetail: '',
};

const load = () => import('./ComingSoon');

type Coming = Record<keyof typeof titles, Page>;

export const comingPages = Object.fromEntries(
  Object.entries(titles).map(([name, title]): [string, Page] => [
    name,
    { load, title: title || '敬请期待' },
  ]),
) as Coming;
