import { type Ref, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import {
  type AccessibilityRole,
  StyleSheet,
  TouchableOpacity,
  type TouchableOpacityProps,
  View,
} from 'react-native';
import { AtomicStyles as s } from '../AtomicStyles';
import { ActivityIndicator } from '../kit/ActivityIndicator';
import { useUnderPopup } from '../kit/popups';
import { blockSecondTap } from '../kit/SecondTap';
import { Toast } from '../kit/Toast';
import { messageOf, type ShownError } from '../ShownError';
import { clipped } from './clipped';

/** Two presses closer than this are one: a double tap. */
const GUARD = 100;

interface Props extends Omit<TouchableOpacityProps, 'onPress'> {
  /** The button is busy until a promise that it returns has settled. */
  onPress?: () => unknown;
  /** Something else is running, for which this button waits. */
  busy?: boolean;
  /** The text on it, if that may change to another action while the button stays. */
  buttonText?: string;
  /** Presses the button from code: the keyboard's send key does the same as the button. */
  trigger?: Ref<() => void>;
}

let lastPressed: object | undefined;

/** How many letters are read in a second. */
const pace = 10;

/** Shows why something failed, for as long as that takes to read; nothing if the user stopped it. */
export function showFailure(error: unknown) {
  const { shownAs = 'fail' } = (error ?? {}) as Partial<ShownError>;
  const why = messageOf(error);
  if (shownAs !== 'silent') Toast[shownAs](why, Math.max(2, why.length / pace));
}

/** Turns while something is running, but not while a popup waits for the user. */
function Wheel() {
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

export function Button(all: Props) {
  const { onPress, busy, buttonText, trigger, role, style, children, ...props } = all;
  const [running, setRunning] = useState(false);
  const loading = running || busy;
  const press = useRef({ time: 0, running: false }).current;

  async function run() {
    // The phone's clock may have been put back.
    const isDouble = Math.abs(Date.now() - press.time) <= GUARD;
    if (press.running || busy || !onPress || isDouble) return;
    press.time = Date.now();
    lastPressed = press;
    try {
      const result = onPress();
      if (typeof (result as Promise<unknown> | undefined)?.then !== 'function') return;
      press.running = true;
      setRunning(true);
      await result;
    } catch (error) {
      showFailure(error);
    }
    press.running = false;
    setRunning(false);
  }
  useImperativeHandle(trigger, () => run);

  // Another row or action may take the place of a pressed button: a double tap must not press that.
  // biome-ignore lint/correctness/useExhaustiveDependencies: another text means another action
  useLayoutEffect(
    () => () => {
      if (lastPressed === press) blockSecondTap();
    },
    [press, buttonText],
  );

  return (
    <TouchableOpacity
      // Phones drop a touchable's "role"; its older name reaches all platforms.
      accessibilityRole={(role as AccessibilityRole) ?? 'button'}
      activeOpacity={0.9}
      delayPressIn={0}
      aria-busy={loading}
      // Browsers know no selected buttons, only pressed ones.
      aria-pressed={role || props.accessibilityRole ? undefined : props['aria-selected']}
      {...props}
      style={[s.upr, clipped, style]}
      onPress={run}
    >
      {loading && <Wheel />}
      {children}
    </TouchableOpacity>
  );
}
