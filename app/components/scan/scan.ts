import { Toast } from '../../core/kit';
import { isWeb } from '../../core/PlatformFlags';
import { askPage } from '../../core/popups/askPage';
import { isInjected } from '../../platform/inject';
import type { ScannerProps } from './ScanQRCode';

type Manner = Pick<ScannerProps, 'isRetail' | 'isInventoryCheck' | 'isYearScan' | 'goBack'>;

/**
 * The code that the user scans; none when they leave the camera. With `isRetail` they may type it
 * instead, which `goBack` hears of: `const code = await scan(); if (code) …`
 */
export async function scan(manner: Manner = {}): Promise<string | undefined> {
  if (isWeb && !isInjected('code')) {
    Toast.fail('Web网页不支持该功能');
    return undefined;
  }
  return askPage('OrderScanQRCode', manner, 'getCode');
}
