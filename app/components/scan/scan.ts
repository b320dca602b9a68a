import { Toast } from '../../core/kit';
import { NavigationService } from '../../core/NavigationService';
import { isWeb } from '../../core/PlatformFlags';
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
  return new Promise(resolve =>
    NavigationService.navigate('OrderScanQRCode', {
      ...manner,
      getCode: resolve,
      onLeave: () => resolve(undefined),
    }),
  );
}
