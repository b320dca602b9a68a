import { HeaderShownContext } from '@react-navigation/elements';
import { NavigationContext } from '@react-navigation/native';
import { useContext, useLayoutEffect } from 'react';
import { type ColorValue, StatusBar, type StatusBarProps, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { AtomicStyles as s } from '../core/AtomicStyles';
import { useInFront } from '../core/inFront';
import { isIOS } from '../core/PlatformFlags';

interface Props extends StatusBarProps {
  /** The colour behind the bar on Android. */
  backgroundColor?: ColorValue;
  /** The page extends under the bar, so there is no spacer. */
  translucent?: boolean;
}

/** On Android and in some browsers, pages start under the status bar. */
function StatusBarSpacer({ colour = '#fff' }: { colour?: ColorValue }) {
  const height = useContext(SafeAreaInsetsContext)?.top ?? 0;
  return <View style={[s.h_(height), { backgroundColor: colour }]} />;
}

/** On iOS the stack navigator sets the colour of the bar's text. Default: dark. */
function useStackBarStyle(isLight: boolean) {
  const page = useContext(NavigationContext);
  useLayoutEffect(() => {
    if (!isIOS || !isLight) return;
    // All tabs are in one page of the stack.
    const stackPage = page?.getParent() ?? page;
    stackPage?.setOptions({ statusBarStyle: 'light' });
    return () => stackPage?.setOptions({ statusBarStyle: 'dark' });
  }, [page, isLight]);
}

export function FocusAwareStatusBar({ backgroundColor, translucent, ...props }: Props) {
  const inFront = useInFront();
  useStackBarStyle(inFront && props.barStyle === 'light-content');
  const underHeader = useContext(HeaderShownContext);
  return (
    <>
      {inFront && <StatusBar {...props} />}
      {!isIOS && !underHeader && !translucent && <StatusBarSpacer colour={backgroundColor} />}
    </>
  );
}
