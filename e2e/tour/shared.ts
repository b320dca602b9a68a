/*
 * Lists pages that aren't tied to one area, such as manuals, privacy settings and web views, with
 * placeholder addresses and callbacks.
 */
import type { Line } from '../visitEveryPage';

export default [
  ['OperationManual'],
  ['OperationManualDetail', { id: 9000 }],
  ['OrderScanQRCode', { getCode() {} }],
  ['PlayVideo', { url: 'product.webm' }],
  ['PrivacySettings'],
  ['PrivacySettingsWebview', { url: 'http://localhost/' }],
  ['PublicWebview', { url: 'http://localhost/' }],
] satisfies Line[];
