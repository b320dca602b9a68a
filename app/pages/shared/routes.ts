import type { Page } from '../../core/router/registry';

/** Pages that every area opens. */
export const sharedRoutes = {
  OperationManual: {
    load: () => import('./OperationManual'),
    title: '操作手册',
    headerShown: false,
  },
  OperationManualDetail: {
    load: () => import('./OperationManualDetail'),
    title: '操作手册详情',
    headerShown: false,
  },
  OrderScanQRCode: { load: () => import('./OrderScanQRCode'), headerShown: false },
  PlayVideo: { load: () => import('./PlayVideo'), headerShown: false, inside: true },
  PrivacySettings: {
    load: () => import('./PrivacySettings'),
    title: '隐私设置',
    headerShown: false,
  },
  PrivacySettingsWebview: {
    load: () => import('./PrivacySettingsWebview'),
    headerShown: false,
    inside: true,
  },
  PublicWebview: { load: () => import('./PublicWebview'), headerShown: false, inside: true },
} satisfies Record<string, Page>;
