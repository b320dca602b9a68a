import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAppUpdate } from '../../../ComponentLibrary';
import { AppStorage } from '../../../core/AppStorage';
import { isIOS } from '../../../core/PlatformFlags';
import { openParkedPush } from '../../../core/pushTarget';
import { setUserInfo, useStoreState } from '../../../core/store';
import { keepPolicy, refreshMenus } from './duties';

/** What the home page does in the background, when it opens and when the user comes back to it. */
export function useDuties() {
  const { check } = useAppUpdate();
  const { top } = useSafeAreaInsets();
  const signedIn = useStoreState(({ userModel }) => !!userModel.ssoLoginToken);

  useEffect(() => {
    openParkedPush();
    // A sign-in page left open must not keep the login from being renewed.
    AppStorage.setStore('isLoginIng', '0');
  }, []);

  useEffect(() => {
    // Pages leave this much room at their top.
    setUserInfo({ [isIOS ? 'iosheight' : 'androidheight']: top });
  }, [top]);

  useFocusEffect(
    useCallback(() => {
      // Only a session has menus; without one the back end would send the user to sign in.
      (signedIn ? refreshMenus() : keepPolicy()).catch(() => {});
      check().catch(() => {});
    }, [signedIn, check]),
  );
}
