import { page } from '../../core/router/registry';

/** Pages that all areas use. */
export const sharedRoutes = {
  OperationManual: page(() => import('./OperationManual'), { title: '操作手册' }),
  OperationManualDetail: page<{ id: string | number }>(() => import('./OperationManualDetail'), {
    title: '操作手册详情',
  }),
  OrderScanQRCode: page<import('../../components/scan/ScanQRCode').ScannerProps>(
    () => import('./OrderScanQRCode'),
    { options: { contentStyle: { backgroundColor: '#1D2129' } } },
  ),
  PlayVideo: page<{ url: string }>(() => import('./PlayVideo'), {
    inside: true,
    options: { contentStyle: { backgroundColor: '#000' } },
  }),
  PrivacySettings: page(() => import('./PrivacySettings'), { title: '隐私设置' }),
  PrivacySettingsWebview: page<{ title: string; url: string }>(
    () => import('./PrivacySettingsWebview'),
    { inside: true },
  ),
  PublicWebview: page<import('./PublicWebview').Params>(() => import('./PublicWebview'), {
    inside: true,
  }),
};
