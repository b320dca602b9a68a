import { page } from '../../core/router/registry';

/** Signing in, the account itself, and those that the dealer looks after. */
export const accountRoutes = {
  Login: page(() => import('./Login')),
  SmsLogin: page(() => import('./SmsLogin')),
  // Their params prove who somebody is: they never stand in an address.
  Agreement: page(() => import('./PrivacyAgreement'), { inside: true }),
  FirstLogin: page(() => import('./FirstLogin'), { inside: true }),
  RetrievePwd: page(() => import('./RetrievePwd')),
  ResetPwd: page(() => import('./ResetPwd'), { inside: true }),

  Setting: page(() => import('./Setting')),
  AgreeMent: page(() => import('./InformationList')),
  Unsubscribe: page(() => import('./Unsubscribe')),
  ShopAccount: page(() => import('./ShopAccount')),
  MyAddress: page(() => import('./MyAddress')),
  yearScanResult: page(() => import('./YearScanResult')),

  AccountManagement: page(() => import('./AccountManagement')),
  OperatingUser: page(() => import('./OperatingUser')),
  ChangePassword: page(() => import('./ChangePassword')),
};
