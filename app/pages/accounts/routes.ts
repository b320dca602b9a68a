import type { Id } from '../../api/records/common';
import { page } from '../../core/router/registry';

/** Signing in, the user's account, and the dealer's other accounts. */
export const accountRoutes = {
  /** 欢迎登录: with a password */
  Login: page<{ reload?: () => void }>(() => import('./Login')),
  /** 短信验证码登录 */
  SmsLogin: page<{ reload?: () => void }>(() => import('./SmsLogin')),
  // Their params prove the user's identity, so they must never be part of a URL.
  /** 隐私协议 */
  Agreement: page<import('./PrivacyAgreement').Params & import('./FirstLogin').Params>(
    () => import('./PrivacyAgreement'),
    {
      inside: true,
    },
  ),
  /** 登录: a new user's contact data and password */
  FirstLogin: page<import('./FirstLogin').Params>(() => import('./FirstLogin'), { inside: true }),
  /** 忘记密码 */
  RetrievePwd: page(() => import('./RetrievePwd')),
  /** 设置新密码 */
  ResetPwd: page<import('./ResetPwd').Params>(() => import('./ResetPwd'), { inside: true }),

  /** 设置 */
  Setting: page(() => import('./Setting')),
  /** 个人信息清单, 第三方信息共享清单 */
  AgreeMent: page<{ type: string | number }>(() => import('./InformationList')),
  /** 账号注销 */
  Unsubscribe: page(() => import('./Unsubscribe')),
  /** 切换商城账户登录 */
  ShopAccount: page(() => import('./ShopAccount')),
  /** 我的地址 */
  MyAddress: page(() => import('./MyAddress')),
  /** The web page of a campaign whose code was scanned in "我的" */
  yearScanResult: page(() => import('./YearScanResult')),

  /** 账号管理 */
  AccountManagement: page(() => import('./AccountManagement')),
  // With a link, somebody else could take over an account.
  /** 新增用户账号, 编辑账号 */
  OperatingUser: page<import('./OperatingUser').Params>(() => import('./OperatingUser'), {
    inside: true,
  }),
  /** 修改密码 */
  ChangePassword: page<{ account: string; accountId: Id }>(() => import('./ChangePassword'), {
    inside: true,
  }),
};
