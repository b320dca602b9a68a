import type { Id } from '../../api/records/common';
import { page } from '../../core/router/registry';

/** Signing in, the user's account, and the dealer's other accounts. */
export const accountRoutes = {
  Login: page<{ reload?: () => void }>(() => import('./Login')),
  SmsLogin: page<{ reload?: () => void }>(() => import('./SmsLogin')),
  // Their params prove the user's identity, so they must never be part of a URL.
  Agreement: page<import('./PrivacyAgreement').Params & import('./FirstLogin').Params>(
    () => import('./PrivacyAgreement'),
    {
      inside: true,
    },
  ),
  FirstLogin: page<import('./FirstLogin').Params>(() => import('./FirstLogin'), { inside: true }),
  RetrievePwd: page(() => import('./RetrievePwd')),
  ResetPwd: page<import('./ResetPwd').Params>(() => import('./ResetPwd'), { inside: true }),

  Setting: page(() => import('./Setting')),
  AgreeMent: page<{ type: string | number }>(() => import('./InformationList')),
  Unsubscribe: page(() => import('./Unsubscribe')),
  ShopAccount: page(() => import('./ShopAccount')),
  MyAddress: page(() => import('./MyAddress')),
  yearScanResult: page(() => import('./YearScanResult')),

  AccountManagement: page(() => import('./AccountManagement')),
  // With a link, somebody else could take over an account.
  OperatingUser: page<import('./OperatingUser').Params>(() => import('./OperatingUser'), {
    inside: true,
  }),
  ChangePassword: page<{ account: string; accountId: Id }>(() => import('./ChangePassword'), {
    inside: true,
  }),
};
