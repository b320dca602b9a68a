/*
 * Lists the sign-in and account pages for the tour, each as a route with optional params and a
 * third entry. The pages that come before signing in use 'none' there.
 */
import type { Line } from '../visitEveryPage';

const newUser = { account: 'first', userName: '吴芳', mobile: '13800000020', email: '' };

export default [
  ['Login', {}, 'none'],
  ['SmsLogin', {}, 'none'],
  ['Agreement', newUser, 'none'],
  ['FirstLogin', newUser, 'none'],
  ['RetrievePwd', {}, 'none'],
  ['ResetPwd', { account: 'demo', msgCode: '123456' }, 'none'],
  ['me'],
  ['Setting'],
  ['AgreeMent'],
  ['Unsubscribe'],
  ['ShopAccount'],
  ['MyAddress'],
  ['yearScanResult'],
  ['AccountManagement'],
  ['OperatingUser', { accountType: '用户账号', accountId: 9002, account: 'demo01' }],
  ['ChangePassword'],
] satisfies Line[];
