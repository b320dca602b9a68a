import { page } from '../../core/router/registry';

/** Pages that every area opens. */
export const sharedRoutes = {
  OperationManual: page(() => import('./OperationManual'), { title: '操作手册' }),
  OperationManualDetail: page(() => import('./OperationManualDetail'), { title: '操作手册详情' }),
  OrderScanQRCode: page(() => import('./OrderScanQRCode')),
  PlayVideo: page(() => import('./PlayVideo'), { inside: true }),
  PrivacySettings: page(() => import('./PrivacySettings'), { title: '隐私设置' }),
  PrivacySettingsWebview: page(() => import('./PrivacySettingsWebview'), { inside: true }),
  PublicWebview: page(() => import('./PublicWebview'), { inside: true }),
};
