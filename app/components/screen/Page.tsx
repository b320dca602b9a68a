import { useNavigation, useRoute } from '@react-navigation/native';
import { type ReactNode, useEffect, useState } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { closeUppermost } from '../../core/kit/popups';
import type { ParamsOf, RouteName } from '../../core/NavigationService';
import { isWeb } from '../../core/PlatformFlags';
import { palette } from '../../core/palette';
import { useStoreState } from '../../core/store';
import { FocusAwareStatusBar } from '../FocusAwareStatusBar';
import { NavigationHeader } from '../NavigationHeader';
import { noUploads, Uploads } from '../upload/pageUploads';

/**
 * The params that a screen was opened with: those of the named route, or of this type. Menus and links
 * open it with none.
 */
export function useParams<P extends object | RouteName>() {
  return (useRoute().params ?? {}) as P extends RouteName ? Partial<ParamsOf<P>> : Partial<P>;
}

export interface PageProps {
  /** Shown unless the screen was opened with a title of its own. */
  title: string;
  /** The header's right end: what can be done with the whole page. */
  right?: ReactNode;
  /** In place of going back, which means the same as the phone's back key. */
  onBack?: () => void;
  /** Offers "关闭" beside the back icon, where phones of this kind have it. */
  onClose?: () => void;
  children: ReactNode;
}

/** A page with the app's own header. */
export function Page({ title, right, onBack, onClose, children }: PageProps) {
  const navigation = useNavigation();
  const iosheight = useStoreState(state => state.userModel.iosheight);
  const { title: given } = useParams<{ title: string }>();
  const name = given || title;
  const [uploads] = useState(noUploads);
  useEffect(() => {
    // The browser's tab and its history name the page too.
    if (isWeb) navigation.setOptions({ title: name });
  }, [navigation, name]);
  return (
    <View style={[s.uf1, s.bgColor(palette.page)]}>
      <FocusAwareStatusBar barStyle="dark-content" backgroundColor="#fff" />
      <NavigationHeader
        value={name}
        params={{ navigation, iosheight }}
        handleGoBack={onBack ?? (() => closeUppermost() || navigation.goBack())}
        showClosecharts={!!onClose}
        handleCloseGoBack={onClose}
        right={right}
      />
      <Uploads value={uploads}>{children}</Uploads>
    </View>
  );
}
