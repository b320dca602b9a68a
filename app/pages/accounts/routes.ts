import type { Page } from '../../core/router/registry';

/** Signing in, the account itself, and those that the dealer looks after. */
export const accountRoutes = {
  Login: { load: () => import('./Login'), headerShown: false },
  SmsLogin: { load: () => import('./SmsLogin'), headerShown: false },
  // Their params prove who somebody is: they never stand in an address.
  Agreement: { load: () => import('./PrivacyAgreement'), headerShown: false, inside: true },
  FirstLogin: { load: () => import('./FirstLogin'), headerShown: false, inside: true },
  RetrievePwd: { load: () => import('./RetrievePwd'), headerShown: false },
  ResetPwd: { load: () => import('./ResetPwd'), headerShown: false, inside: true },

  Setting: { load: () => import('./Setting'), headerShown: false },
  AgreeMent: { load: () => import('./InformationList'), headerShown: false },
  Unsubscribe: { load: () => import('./Unsubscribe'), headerShown: false },
  ShopAccount: { load: () => import('./ShopAccount'), headerShown: false },
  MyAddress: { load: () => import('./MyAddress'), headerShown: false },
  yearScanResult: { load: () => import('./YearScanResult'), headerShown: false },

  AccountManagement: { load: () => import('./AccountManagement'), headerShown: false },
  OperatingUser: { load: () => import('./OperatingUser'), headerShown: false },
  ChangePassword: { load: () => import('./ChangePassword'), headerShown: false },
} satisfies Record<string, Page>;
