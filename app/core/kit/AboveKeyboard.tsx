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
const [showEvent, hideEvent] = isIOS
  ? (['keyboardWillShow', 'keyboardWillHide'] as const)
  : (['keyboardDidShow', 'keyboardDidHide'] as const);

/** The height of the part of the window that the keyboard covers. */
function coveredHeight({ screenY, height }: KeyboardMetrics, window: Rect, { bottom }: EdgeInsets) {
  // With animations switched off, an iPhone reports a closing keyboard like this.
  if (!screenY) return 0;
  // Android reports the height without the system bar, and the position from the top of the screen, which
  // isn't the top of the window in split screen.
  return Math.max(0, window.height - screenY, isAndroid ? height + bottom : 0);
}

/** Scrolls to the focused text field if the keyboard covers it. */
function revealField() {
  const field = focusedField();
  for (let part = field?.parentElement; part; part = part.parentElement)
    if ('getInnerViewRef' in part) reveal(part as unknown as Scroll, field);
}

interface Props extends ViewProps {
  /** Whether the keyboard is open for a field in here. Default: always. */
  ownsKeyboard?: () => boolean;
  style?: StyleProp<ViewStyle>;
}

const always = () => true;

/** Milliseconds after which a closing keyboard has disappeared. */
const closingTime = 500;

/**
 * Keeps its children above the keyboard. The systems don't shrink windows that extend behind the system
 * bars, and on Android `KeyboardAvoidingView` leaves a gap when the keyboard closes.
 */
export function AboveKeyboard({ ownsKeyboard = always, style, children, ...view }: Props) {
  const window = useSafeAreaFrame();
  const insets = useSafeAreaInsets();
  const [keyboard, setKeyboard] = useState<KeyboardMetrics>();
  const height = keyboard ? coveredHeight(keyboard, window, insets) : 0;

  useEffect(() => {
    // Most pages and popups open while the keyboard of the previous one closes. An iPhone has reported that
    // already. If the keyboard stays open, Android reports nothing.
    const timer = setTimeout(
      () => ownsKeyboard() && setKeyboard(Keyboard.metrics() ?? undefined),
      closingTime,
    );
    const subscriptions = [
      Keyboard.addListener(showEvent, event => {
        clearTimeout(timer);
        if (!ownsKeyboard()) return;
        Keyboard.scheduleLayoutAnimation(event);
        setKeyboard(event.endCoordinates);
      }),
      Keyboard.addListener(hideEvent, event => {
        clearTimeout(timer);
        if (ownsKeyboard()) Keyboard.scheduleLayoutAnimation(event);
        setKeyboard(undefined);
      }),
    ];
    return () => {
      clearTimeout(timer);
      for (const subscription of subscriptions) subscription.remove();
    };
  }, [ownsKeyboard]);
  useEffect(() => {
    const frame = keyboard && requestAnimationFrame(revealField);
    return () => void (frame && cancelAnimationFrame(frame));
  }, [keyboard]);

  // The keyboard covers the system bar, which needs no space then.
  const innerInsets = useMemo(() => (height ? { ...insets, bottom: 0 } : insets), [height, insets]);
  return (
    <View {...view} style={[style, height > 0 && { paddingBottom: height }]}>
      <KeyboardHandled value>
        <SafeAreaInsetsContext value={innerInsets}>{children}</SafeAreaInsetsContext>
      </KeyboardHandled>
    </View>
  );
}

/** Keeps a page above the keyboard, unless a popup is open above it. */
export function PageAboveKeyboard({ children }: { children: ReactNode }) {
  const page = useContext(NavigationRouteContext)?.key;
  const ownsKeyboard = useMemo(() => () => isInFront(page) && !isPopupOpen(), [page]);
  return (
    <AboveKeyboard ownsKeyboard={ownsKeyboard} style={s.uf1}>
      <AboveSystemBar>{children}</AboveSystemBar>
    </AboveKeyboard>
  );
}
