import { page } from '../../core/router/registry';

/** The dealer's own shop in the maker's online mall. */
export const mallRoutes = {
  BankBranchSearch: page(() => import('./BankBranchSearch'), { inside: true }),
  CloudShopWebView: page(() => import('./CloudShopWebView')),
  CreateStore: page(() => import('./CreateStore')),
  O2OCenter: page(() => import('./O2OCenter')),
  O2OCenterNotification: page(() => import('./O2OCenterNotification')),
  O2OCenterNotificationDetails: page(() => import('./O2OCenterNotificationDetails')),
  O2OCenterNotificationList: page(() => import('./O2OCenterNotificationList')),
  O2OIncome: page(() => import('./O2OIncome')),
  OnLineDetail: page(() => import('./OnLineDetail')),
  OnboardingWebView: page(() => import('./OnboardingWebView'), { inside: true }),
  Registered: page(() => import('./Registered')),
  O2OWebview: page(() => import('./O2OWebview'), { inside: true }),
  ShopAgreement: page(() => import('./ShopAgreement'), { inside: true }),
  SupplementaryInfomation: page(() => import('./SupplementaryInfomation'), { inside: true }),
};
