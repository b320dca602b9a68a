import { HeaderShownContext } from '@react-navigation/elements';
import { NavigationContext } from '@react-navigation/native';
import { useContext, useLayoutEffect } from 'react';
import { type ColorValue, StatusBar, type StatusBarProps, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { AtomicStyles as s } from '../core/AtomicStyles';
import { useInFront } from '../core/inFront';
import { isIOS } from '../core/PlatformFlags';

interface Props extends StatusBarProps {
  /** The page's own paint, where Android draws it under the bar. */
  backgroundColor?: ColorValue;
  /** The page reaches up under the bar, and leaves no room for it. */
  translucent?: boolean;
}

/** Android, and some browsers, draw a page under the status bar: it leaves the room and paints it itself. */
function Room({ colour = '#fff' }: { colour?: ColorValue }) {
  const height = useContext(SafeAreaInsetsContext)?.top ?? 0;
  return <View style={[s.h_(height), { backgroundColor: colour }]} />;
}

/** An iPhone asks the stack of pages how to write in its bar: dark, where none of them wants it light. */
function useStackBar(light: boolean) {
  const page = useContext(NavigationContext);
  useLayoutEffect(() => {
    if (!isIOS || !light) return;
    // All tabs stand in one page of the stack.
    const stacked = page?.getParent() ?? page;
    stacked?.setOptions({ statusBarStyle: 'light' });
    return () => stacked?.setOptions({ statusBarStyle: 'dark' });
  }, [page, light]);
}

/** A screen's status bar, in force while the screen is in front. */
export function FocusAwareStatusBar({ backgroundColor, translucent, ...props }: Props) {
  const inFront = useInFront();
  useStackBar(inFront && props.barStyle === 'light-content');
  const underHeader = useContext(HeaderShownContext);
  return (
    <>
      {inFront && <StatusBar {...props} />}
      {!isIOS && !underHeader && !translucent && <Room colour={backgroundColor} />}
    </>
  );
}
