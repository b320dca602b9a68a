import type { Params } from '../../app/core/NavigationService';
import type { Line, World } from '../everyPage';

/** The mall's own session, which these pages take over from the O2O centre. */
const inShop = (params: Params) => (world: World) => {
  world.mall.sessions.set('', 700101);
  return params;
};

/** The session of a shop that isn't open yet, which its onboarding alone has. */
const toOpen = (world: World) => {
  world.mall.sessions.set('new', 700202);
  return { shopMsid: 'new', o2oShopId: 700202, isReadonly: '0' };
};

export default [
  ['BankBranchSearch', toOpen, 'agent'],
  ['CloudShopWebView'],
  [
    'CreateStore',
    ({ applications: { online } }) => ({
      id: online[1]?.id,
      companyName: online[1]?.sent.customerFullName,
      storeName: '澜岳专卖店',
      secondLabelText: '云淘集市',
      thirdLabelText: '专卖店',
    }),
  ],
  ['O2OCenter', { kdvId: 'S700101' }],
  ['O2OCenterNotification', inShop({})],
  ['O2OCenterNotificationList', inShop({ code: 13502, name: '活动通知' })],
  ['O2OCenterNotificationDetails', inShop({ articleId: 880 })],
  ['O2OIncome'],
  ['O2OWebview', { uri: 'https://mall.example/' }],
  ['Registered'],
  ['OnLineDetail', ({ applications }) => ({ id: applications.online[0]?.id })],
  ['OnboardingWebView', { uri: 'https://mall.example/' }],
  ['ShopAgreement', toOpen, 'agent'],
  ['SupplementaryInfomation', toOpen, 'agent'],
] satisfies Line[];
