import { useEffect, useState } from 'react';
import { Dimensions, View, type ViewProps } from 'react-native';
import { AtomicStyles as s } from '../AtomicStyles';
import { onNavigate } from '../inFront';
import { lastTap } from './lastTap';

/** The longest time between the two taps of a double tap, in milliseconds. */
const doubleTapTime = 450;
/** Milliseconds that users need to see a change and to tap what is new. */
const reactionTime = 300;
/** Users who don't see the effect of a tap at once tap again, about a second later. */
const impatienceTime = 1200;
/** Milliseconds that users need to read what is new, if they have waited for it. */
const readingTime = 700;
/** Milliseconds in which a browser that was busy handles the taps made meanwhile. Its timers come before them. */
const catchUpTime = 100;
/** How far the cover reaches from the position of the last tap, in points. */
const reach = 40;

/** A part of the window, in points. */
export interface Area {
  x: number;
  y: number;
  width: number;
  height: number;
}

const containsLastTap = ({ x, y, width, height }: Area) =>
  lastTap.x >= x && lastTap.x <= x + width && lastTap.y >= y && lastTap.y <= y + height;

let showCover = () => {};
/** When the user had last tapped before something new appeared. */
let tappedBefore = Number.NEGATIVE_INFINITY;
/** Until when another tap at the same place counts as impatient. */
let impatientUntil = 0;

/** Call this when something else appears where the user has tapped: a double tap there hits nothing. */
export function blockSecondTap(changed?: Area) {
  if (!changed || containsLastTap(changed)) showCover();
}

/**
 * The same, also for the second tap of an impatient user: see `isImpatientTap`. Call this when something was sent, and
 * when a popup or other rows appear or disappear.
 */
export function blockImpatientTap(changed?: Area) {
  if (changed && !containsLastTap(changed)) return;
  tappedBefore = lastTap.time;
  impatientUntil = Math.max(lastTap.time + impatienceTime, performance.now() + readingTime);
  showCover();
}

/** Call this after a "确定" that only fills in a form: users then press the form's own button in the same place. */
export function expectTap() {
  tappedBefore = Number.NEGATIVE_INFINITY;
}

/**
 * Whether the user taps the same place again without having seen what is there now. Ask this before something is sent
 * or decided at the first tap. Such a tap does nothing.
 */
export const isImpatientTap = () =>
  lastTap.since <= tappedBefore &&
  lastTap.time > tappedBefore &&
  performance.now() < impatientUntil;

/** In browsers, a tap beside a field would close the keyboard that the first tap has opened. */
const keepsFocus = { onMouseDown: (event: Event) => event.preventDefault() } as ViewProps;

/** Covers the position of the last tap for a moment, so that a second tap hits nothing. */
export function SecondTap() {
  const [position, setPosition] = useState<{ x: number; y: number }>();
  useEffect(() => {
    showCover = () => setPosition({ ...lastTap });
    const release = onNavigate(() => blockImpatientTap());
    return () => {
      showCover = () => {};
      release();
    };
  }, []);
  // Each call of `showCover` creates a new position, and so starts the time anew.
  useEffect(() => {
    if (!position) return;
    const end = Math.max(lastTap.time + doubleTapTime, performance.now() + reactionTime);
    const catchUp = () => {
      timer = setTimeout(() => setPosition(undefined), catchUpTime);
    };
    let timer = setTimeout(catchUp, end - performance.now() - catchUpTime);
    return () => clearTimeout(timer);
  }, [position]);
  if (!position || !Number.isFinite(position.x)) return null;
  // A wide browser window shows the app in its middle.
  const fromMiddle = position.x - Dimensions.get('window').width / 2;
  const place = {
    left: '50%',
    marginLeft: fromMiddle - reach,
    top: position.y - reach,
  } as const;
  const size = { width: 2 * reach, height: 2 * reach };
  return <View {...keepsFocus} style={[s.upa, s.zindex(10_000), place, size]} />;
}
