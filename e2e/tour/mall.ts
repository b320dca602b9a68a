import type { Params } from '../../app/core/NavigationService';
import type { Line, World } from '../tour.journey';

/** The mall's own session, which these pages take over from the O2O centre. */
const inShop = (params: Params) => (world: World) => {
  world.mall.sessions.set('', 700101);
  return params;
};

export default [
  ['CloudShopWebView'],
  ['O2OCenter', { kdvId: 'S700101' }],
  ['O2OCenterNotification', inShop({})],
  ['O2OCenterNotificationList', inShop({ code: 13502, name: '活动通知' })],
  ['O2OCenterNotificationDetails', inShop({ articleId: 880 })],
  ['O2OIncome'],
  ['O2OWebview', { uri: 'https://mall.example/' }],
  ['Registered'],
  ['OnLineDetail', ({ applications }) => ({ id: applications.online[0]?.id })],
  ['OnboardingWebView', { uri: 'https://mall.example/' }],
] satisfies Line[];
