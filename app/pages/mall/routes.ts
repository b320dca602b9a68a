import type { Id } from '../../api/records/common';
import { page } from '../../core/router/registry';

/** The dealer's own shop in the maker's online mall. */
export const mallRoutes = {
  BankBranchSearch: page<import('./BankBranchSearch').Params>(() => import('./BankBranchSearch'), {
    inside: true,
  }),
  CloudShopWebView: page(() => import('./CloudShopWebView')),
  CreateStore: page<import('./CreateStore').Params>(() => import('./CreateStore'), {
    inside: true,
  }),
  O2OCenter: page<{ kdvId: Id }>(() => import('./O2OCenter')),
  O2OCenterNotification: page(() => import('./O2OCenterNotification')),
  O2OCenterNotificationDetails: page<{ articleId: Id }>(
    () => import('./O2OCenterNotificationDetails'),
  ),
  O2OCenterNotificationList: page<import('../../ComponentLibrary').NoticeKind>(
    () => import('./O2OCenterNotificationList'),
  ),
  O2OIncome: page(() => import('./O2OIncome')),
  OnLineDetail: page<{ id: Id }>(() => import('./OnLineDetail')),
  OnboardingWebView: page<{ uri: string }>(() => import('./OnboardingWebView'), { inside: true }),
  Registered: page(() => import('./Registered')),
  O2OWebview: page<{ uri: string }>(() => import('./O2OWebview'), { inside: true }),
  ShopAgreement: page<import('./SupplementaryInfomation').Params>(() => import('./ShopAgreement'), {
    inside: true,
  }),
  SupplementaryInfomation: page<import('./SupplementaryInfomation').Params>(
    () => import('./SupplementaryInfomation'),
    { inside: true },
  ),
};
