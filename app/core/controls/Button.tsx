import { type Ref, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import {
  type AccessibilityRole,
  type GestureResponderEvent,
  StyleSheet,
  TouchableOpacity,
  type TouchableOpacityProps,
  View,
} from 'react-native';
import { AtomicStyles as s } from '../AtomicStyles';
import { ActivityIndicator } from '../kit/ActivityIndicator';
import { useUnderPopup } from '../kit/popups';
import { blockImpatientTap, blockSecondTap } from '../kit/SecondTap';
import { Toast } from '../kit/Toast';
import { messageOf, type ShownError } from '../ShownError';
import { clipped } from './clipped';

/** Milliseconds within which two presses count as one, because they are a double tap. */
const doubleTapTime = 100;

interface Props extends Omit<TouchableOpacityProps, 'onPress'> {
  /** If it returns a promise, the button is busy until that settles. */
  onPress?: () => unknown;
  /** Something else is running, for which the button waits. */
  busy?: boolean;
  /** The text of the button, if it can change to another action while the button stays. */
  buttonText?: string;
  /** Presses the button from code, for instance with the "send" key of the keyboard. */
  trigger?: Ref<() => void>;
}

/**
 * When the user tapped, in milliseconds. Taps that wait for a busy phone are handled faster one after the other
 * than they were made. Presses from code have no event.
 */
const timeOf = (event?: GestureResponderEvent) =>
  event?.nativeEvent?.timestamp ?? event?.timeStamp ?? Date.now();

let lastPressed: object | undefined;

const charactersPerSecond = 10;

/** Shows why something failed, for as long as users need to read it. Shows nothing if the user stopped it. */
export function showFailure(error: unknown) {
  const { shownAs = 'fail' } = (error ?? {}) as Partial<ShownError>;
  const message = messageOf(error);
  if (shownAs !== 'silent')
    Toast[shownAs](message, Math.max(2, message.length / charactersPerSecond));
}

/** A spinner, which is hidden while a popup waits for the user. */
function ButtonSpinner() {
  if (useUnderPopup()) return null;
  return (
    <View
      style={[StyleSheet.absoluteFill, s.zindex(99), s.uac, s.ujc, s.bgColor('rgba(0,0,0,.007)')]}
    >
      <View style={[s.pa(4), s.radiusA(14), s.bgColor('rgba(0,0,0,.3)')]}>
        <ActivityIndicator color="#fff" size={s.fSize(20).fontSize} />
      </View>
    </View>
  );
}

export function Button(allProps: Props) {
  const { onPress, busy, buttonText, trigger, role, style, children, ...props } = allProps;
  const [running, setRunning] = useState(false);
  const loading = running || busy;
  const press = useRef({ time: Number.NEGATIVE_INFINITY, running: false }).current;

  async function run(event?: GestureResponderEvent) {
    const time = timeOf(event);
    // The difference is negative if the clock was set back.
    const isDouble = Math.abs(time - press.time) <= doubleTapTime;
    if (press.running || busy || !onPress || isDouble) return;
    press.time = time;
    lastPressed = press;
    try {
      const result = onPress();
      if (typeof (result as Promise<unknown> | undefined)?.then !== 'function') return;
      press.running = true;
      setRunning(true);
      await result;
    } catch (error) {
      showFailure(error);
      // A double tap must not be refused twice: passwords can only be mistyped a few times.
      blockSecondTap();
    }
    press.running = false;
    setRunning(false);
  }
  useImperativeHandle(trigger, () => () => run());

  // Another row or action may replace a pressed button. A second tap must not press that.
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs again when the text changes, because the button then has another action
  useLayoutEffect(
    () => () => {
      if (lastPressed === press) blockImpatientTap();
    },
    [press, buttonText],
  );

  return (
    <TouchableOpacity
      // Phones ignore the `role` of a touchable. This older name works on all platforms.
      accessibilityRole={(role as AccessibilityRole) ?? 'button'}
      activeOpacity={0.9}
      delayPressIn={0}
      aria-busy={loading}
      // Browsers have no selected buttons, only pressed ones.
      aria-pressed={role || props.accessibilityRole ? undefined : props['aria-selected']}
      {...props}
      style={[s.upr, clipped, style]}
      onPress={run}
    >
      {loading && <ButtonSpinner />}
      {children}
    </TouchableOpacity>
  );
}
