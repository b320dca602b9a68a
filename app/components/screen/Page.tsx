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
 * The params of the current page, typed by the name of its route or by a type. All are optional, because
 * menus and links open pages without params.
 */
export function useParams<P extends object | RouteName>() {
  return (useRoute().params ?? {}) as P extends RouteName ? Partial<ParamsOf<P>> : Partial<P>;
}

export interface PageProps {
  /** The title, unless the params contain one. */
  title: string;
  /** At the right end of the header. */
  right?: ReactNode;
  /** Called by the back button of the header. Default: the same as the phone's back key. */
  onBack?: () => void;
  /** On iOS: adds "关闭" beside the back button. */
  onClose?: () => void;
  children: ReactNode;
}

/** A page with the app's own header. */
export function Page({ title, right, onBack, onClose, children }: PageProps) {
  const navigation = useNavigation();
  const iosheight = useStoreState(state => state.userModel.iosheight);
  const { title: titleParam } = useParams<{ title: string }>();
  const shownTitle = titleParam || title;
  const [uploads] = useState(noUploads);
  useEffect(() => {
    // The title is also shown in the tab and the history of the browser.
    if (isWeb) navigation.setOptions({ title: shownTitle });
  }, [navigation, shownTitle]);
  return (
    <View style={[s.uf1, s.bgColor(palette.page)]}>
      <FocusAwareStatusBar barStyle="dark-content" backgroundColor="#fff" />
      <NavigationHeader
        value={shownTitle}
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
