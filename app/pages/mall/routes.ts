import type { Page } from '../../core/router/registry';

/** The dealer's own shop in the maker's online mall. */
export const mallRoutes = {
  BankBranchSearch: {
    load: () => import('./BankBranchSearch'),
    headerShown: false,
    inside: true,
  },
  CloudShopWebView: { load: () => import('./CloudShopWebView'), headerShown: false },
  CreateStore: { load: () => import('./CreateStore'), headerShown: false },
  O2OCenter: { load: () => import('./O2OCenter'), headerShown: false },
  O2OCenterNotification: { load: () => import('./O2OCenterNotification'), headerShown: false },
  O2OCenterNotificationDetails: {
    load: () => import('./O2OCenterNotificationDetails'),
    headerShown: false,
  },
  O2OCenterNotificationList: {
    load: () => import('./O2OCenterNotificationList'),
    headerShown: false,
  },
  O2OIncome: { load: () => import('./O2OIncome'), headerShown: false },
  OnLineDetail: { load: () => import('./OnLineDetail'), headerShown: false },
  OnboardingWebView: {
    load: () => import('./OnboardingWebView'),
    headerShown: false,
    inside: true,
  },
  Registered: { load: () => import('./Registered'), headerShown: false },
  O2OWebview: { load: () => import('./O2OWebview'), headerShown: false, inside: true },
  ShopAgreement: { load: () => import('./ShopAgreement'), headerShown: false, inside: true },
  SupplementaryInfomation: {
    load: () => import('./SupplementaryInfomation'),
    headerShown: false,
    inside: true,
  },
} satisfies Record<string, Page>;
