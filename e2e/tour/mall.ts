import type { Params } from '../../app/core/NavigationService';
import type { Line, World } from '../visitEveryPage';

/** These pages use the mall session that the O2O centre has opened. */
const withMallSession = (params: Params) => (world: World) => {
  world.mall.sessions.set('', 700101);
  return params;
};

/** Opens a session for a shop that isn't open yet. Only the pages of its onboarding use it. */
const newShop = (world: World) => {
  world.mall.sessions.set('new', 700202);
  return { shopMsid: 'new', o2oShopId: 700202, isReadonly: '0' };
};

export default [
  ['BankBranchSearch', newShop, 'agent'],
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
  ['O2OCenterNotification', withMallSession({})],
  ['O2OCenterNotificationList', withMallSession({ code: 13502, name: '活动通知' })],
  ['O2OCenterNotificationDetails', withMallSession({ articleId: 880 })],
  ['O2OIncome'],
  ['O2OWebview', { uri: 'https://mall.example/' }],
  ['Registered'],
  ['OnLineDetail', ({ applications }) => ({ id: applications.online[0]?.id })],
  ['OnboardingWebView', { uri: 'https://mall.example/' }],
  ['ShopAgreement', newShop, 'agent'],
  ['SupplementaryInfomation', newShop, 'agent'],
] satisfies Line[];
