import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAppUpdate } from '../../../ComponentLibrary';
import { AppStorage } from '../../../core/AppStorage';
import { isIOS } from '../../../core/PlatformFlags';
import { openParkedPush } from '../../../core/pushTarget';
import { setUserInfo, useStoreState } from '../../../core/store';
import { refreshMenus, savePolicy } from './backgroundTasks';

/** Runs when the home tab opens, and when the user comes back to it. */
export function useBackgroundTasks() {
  const { check } = useAppUpdate();
  const { top } = useSafeAreaInsets();
  const isSignedIn = useStoreState(({ userModel }) => !!userModel.ssoLoginToken);

  useEffect(() => {
    // Otherwise a login page that was left open would stop the session from being renewed.
    AppStorage.setStore('isLoginIng', '0');
    // From now on, a clicked notification opens its page at once, even if a link has opened a page above this tab.
    setUserInfo({ firstNotification: false });
  }, []);

  useEffect(() => {
    // Pages keep this space free at their top.
    setUserInfo({ [isIOS ? 'iosheight' : 'androidheight']: top });
  }, [top]);

  useFocusEffect(
    useCallback(() => {
      if (isSignedIn) openParkedPush();
      // Without a session, a request for the menus would lead to the login page.
      (isSignedIn ? refreshMenus() : savePolicy()).catch(() => {});
      check().catch(() => {});
    }, [isSignedIn, check]),
  );
}
