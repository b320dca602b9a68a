import { HeaderShownContext } from '@react-navigation/elements';
import { useContext } from 'react';
import { StatusBar, type StatusBarProps, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { AtomicStyles as s } from '../core/AtomicStyles';
import { useInFront } from '../core/inFront';
import { isAndroid } from '../core/PlatformFlags';

/** Android draws every page under its status bar: the page leaves the room and paints it itself. */
function Room({ colour = '#fff' }: { colour?: StatusBarProps['backgroundColor'] }) {
  const height = useContext(SafeAreaInsetsContext)?.top ?? 0;
  return <View style={[s.h_(height), { backgroundColor: colour }]} />;
}

/** A screen's status bar, in force while the screen is in front. */
export function FocusAwareStatusBar(props: StatusBarProps) {
  const inFront = useInFront();
  const underHeader = useContext(HeaderShownContext);
  return (
    <>
      {inFront && <StatusBar {...props} />}
      {isAndroid && !underHeader && !props.translucent && <Room colour={props.backgroundColor} />}
    </>
  );
}
