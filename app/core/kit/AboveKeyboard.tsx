import { NavigationRouteContext } from '@react-navigation/native';
import { type ReactNode, useContext, useEffect, useMemo, useState } from 'react';
import {
  Keyboard,
  type KeyboardMetrics,
  type StyleProp,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import {
  type EdgeInsets,
  type Rect,
  SafeAreaInsetsContext,
  useSafeAreaFrame,
  useSafeAreaInsets,
} from 'react-native-safe-area-context';
import { AtomicStyles as s } from '../AtomicStyles';
import { focusedField } from '../controls/focusedField';
import { isInFront } from '../inFront';
import { isAndroid, isIOS } from '../PlatformFlags';
import { AboveSystemBar } from './AboveSystemBar';
import { KeyboardHandled } from './keyboardHandled';
import { isPopupOpen } from './popups';
import { reveal, type Scroll } from './reveal';

/** An iPhone reports the keyboard before it moves, Android only afterwards. */
const [shows, hides] = isIOS
  ? (['keyboardWillShow', 'keyboardWillHide'] as const)
  : (['keyboardDidShow', 'keyboardDidHide'] as const);

/** The height of the window's part behind the keyboard. */
function covered({ screenY, height }: KeyboardMetrics, window: Rect, { bottom }: EdgeInsets) {
  // With animations switched off, an iPhone reports a closing keyboard like this.
  if (!screenY) return 0;
  // Android counts the height from above the system's bar, and the place from the top of the screen:
  // that is not the window's where two apps share the screen.
  return Math.max(0, window.height - screenY, isAndroid ? height + bottom : 0);
}

/** Scrolls to the field that is typed into, if the keyboard has come over it. */
function revealField() {
  const field = focusedField();
  for (let part = field?.parentElement; part; part = part.parentElement)
    if ('getInnerViewRef' in part) reveal(part as unknown as Scroll, field);
}

interface Props extends ViewProps {
  /** Whether the keyboard is open for something in here. */
  isTyped?: () => boolean;
  style?: StyleProp<ViewStyle>;
}

const always = () => true;

/** Milliseconds after which a closing keyboard is gone. */
const gone = 500;

/**
 * Keeps its children above the keyboard. Neither system shrinks a window that reaches under its bars, and
 * on Android the toolkit's own view for this leaves a gap when the keyboard closes.
 */
export function AboveKeyboard({ isTyped = always, style, children, ...view }: Props) {
  const window = useSafeAreaFrame();
  const insets = useSafeAreaInsets();
  const [keyboard, setKeyboard] = useState<KeyboardMetrics>();
  const height = keyboard ? covered(keyboard, window, insets) : 0;

  useEffect(() => {
    // Most pages and popups open as the keyboard of the last one goes, and an iPhone has told that
    // already. Android tells nothing of one that stays from one field to the next.
    const staying = setTimeout(
      () => isTyped() && setKeyboard(Keyboard.metrics() ?? undefined),
      gone,
    );
    const listening = [
      Keyboard.addListener(shows, event => {
        clearTimeout(staying);
        if (!isTyped()) return;
        Keyboard.scheduleLayoutAnimation(event);
        setKeyboard(event.endCoordinates);
      }),
      Keyboard.addListener(hides, event => {
        clearTimeout(staying);
        if (isTyped()) Keyboard.scheduleLayoutAnimation(event);
        setKeyboard(undefined);
      }),
    ];
    return () => {
      clearTimeout(staying);
      for (const one of listening) one.remove();
    };
  }, [isTyped]);
  useEffect(() => {
    const drawn = keyboard && requestAnimationFrame(revealField);
    return () => void (drawn && cancelAnimationFrame(drawn));
  }, [keyboard]);

  // The system's bar is behind the keyboard, and needs no room.
  const free = useMemo(() => (height ? { ...insets, bottom: 0 } : insets), [height, insets]);
  return (
    <View {...view} style={[style, height > 0 && { paddingBottom: height }]}>
      <KeyboardHandled value>
        <SafeAreaInsetsContext value={free}>{children}</SafeAreaInsetsContext>
      </KeyboardHandled>
    </View>
  );
}

/** Keeps a page above the keyboard, unless a popup is open over it. */
export function PageAboveKeyboard({ children }: { children: ReactNode }) {
  const page = useContext(NavigationRouteContext)?.key;
  const isTyped = useMemo(() => () => isInFront(page) && !isPopupOpen(), [page]);
  return (
    <AboveKeyboard isTyped={isTyped} style={s.uf1}>
      <AboveSystemBar>{children}</AboveSystemBar>
    </AboveKeyboard>
  );
}
