import { page } from '../../core/router/registry';

/** Pages that all areas use. */
export const sharedRoutes = {
  /** 操作手册 */
  OperationManual: page(() => import('./OperationManual'), { title: '操作手册' }),
  /** 操作手册详情 */
  OperationManualDetail: page<{ id: string | number }>(() => import('./OperationManualDetail'), {
    title: '操作手册详情',
  }),
  /** The camera, to scan a QR code or bar code */
  OrderScanQRCode: page<import('../../components/scan/ScanQRCode').ScannerProps>(
    () => import('./OrderScanQRCode'),
    { options: { contentStyle: { backgroundColor: '#1D2129' } } },
  ),
  /** A full-screen player, with "下载视频" on Android */
  PlayVideo: page<{ url: string }>(() => import('./PlayVideo'), {
    inside: true,
    options: { contentStyle: { backgroundColor: '#000' } },
  }),
  /** 隐私设置 */
  PrivacySettings: page(() => import('./PrivacySettings'), { title: '隐私设置' }),
  /** 隐私设置: what a permission is used for */
  PrivacySettingsWebview: page<{ title: string; url: string }>(
    () => import('./PrivacySettingsWebview'),
    { inside: true },
  ),
  /** Any web page, for instance 订单支付 */
  PublicWebview: page<import('./PublicWebview').Params>(() => import('./PublicWebview'), {
    inside: true,
  }),
};
