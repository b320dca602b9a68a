import { Toast } from '../../core/kit';
import { isWeb } from '../../core/PlatformFlags';
import { visitPage } from '../../core/popups/askPage';
import { isInjected } from '../../platform/inject';
import type { ScannerProps } from './ScanQRCode';

type Options = Pick<ScannerProps, 'isRetail' | 'isInventoryCheck' | 'isYearScan' | 'goBack'>;

/**
 * Resolves with the scanned code, or undefined if the user closes the camera:
 * `const code = await scan(); if (code) …`. With `isRetail` the user may type it instead, which calls `goBack`.
 */
export async function scan(options: Options = {}): Promise<string | undefined> {
  if (isWeb && !isInjected('code')) {
    Toast.fail('Web网页不支持该功能');
    return undefined;
  }
  let code: string | undefined;
  await visitPage('OrderScanQRCode', {
    ...options,
    getCode: (scanned: string) => {
      code = scanned;
    },
  });
  return code;
}
