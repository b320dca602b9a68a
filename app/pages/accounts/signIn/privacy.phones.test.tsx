/*
 * Opens a page that does nothing but call the consent hook, and counts the calls that start
 * notifications: one on iOS after the policy is accepted, none on other platforms.
 */
import { waitFor } from '@testing-library/react-native';
import { press } from '../../../../test/gestures';
import { openScreen } from '../../../../test/openScreen';
import { AppStorage } from '../../../core/AppStorage';
import { isIOS } from '../../../core/PlatformFlags';
import { setUserInfo } from '../../../core/store';
import { Bridge } from '../../../platform/Bridge';
import { usePrivacyConsent } from './usePrivacyConsent';

function SignIn() {
  usePrivacyConsent();
  return null;
}

test('usePrivacyConsent: sets up notifications on iPhones once the policy is accepted', async () => {
  const initNotifications = jest.spyOn(Bridge, 'GetuiModuleInit').mockResolvedValue(undefined);
  await AppStorage.setStore('isXyPopShow', '');
  // A flag that is already true would make the hook return before it reaches the bridge.
  await openScreen(SignIn, { before: () => setUserInfo({ isInitGetui: false }) });
  if (isIOS) await press('同意');
  await waitFor(() => expect(initNotifications).toHaveBeenCalledTimes(isIOS ? 1 : 0));
});
