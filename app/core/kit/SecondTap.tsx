import { useEffect, useState } from 'react';
import { Dimensions, View, type ViewProps } from 'react-native';
import { AtomicStyles as s } from '../AtomicStyles';
import { onNavigate } from '../inFront';
import { lastTap } from './lastTap';

/** The largest distance between the two taps of a double tap, in points. */
const maxDistance = 40;
/** The longest time between them, in milliseconds. */
const doubleTapTime = 450;
/** Milliseconds that users need to see a change and to tap what is new. */
const reactionTime = 300;
/** Users who don't see the effect of a tap at once tap again, about a second later. */
const impatienceTime = 1200;

/** A part of the window, in points. */
export interface Area {
  x: number;
  y: number;
  width: number;
  height: number;
}

const containsLastTap = ({ x, y, width, height }: Area) =>
  lastTap.x >= x && lastTap.x <= x + width && lastTap.y >= y && lastTap.y <= y + height;

let block = () => {};
/** Until then the position stays covered, whatever else appears there. */
let earliestEnd = 0;

/** Call this when something else appears where the user has tapped: a popup, a page, the next row. */
export function blockSecondTap(changed?: Area) {
  if (!changed || containsLastTap(changed)) block();
}

/**
 * The same for more than a second. Call this when something was sent or removed, and when a question, options or
 * buttons that send appear. Not for what users open and use without looking, like the next field.
 */
export function blockImpatientTap(changed?: Area) {
  if (changed && !containsLastTap(changed)) return;
  earliestEnd = performance.now() + impatienceTime;
  block();
}

/** In browsers, a tap beside a field would close the keyboard that the first tap has opened. */
const keepsFocus = { onMouseDown: (event: Event) => event.preventDefault() } as ViewProps;

/** Covers the position of the last tap for a moment, so that the second half of a double tap hits nothing. */
export function SecondTap() {
  const [position, setPosition] = useState<{ x: number; y: number }>();
  useEffect(() => {
    block = () => setPosition({ ...lastTap });
    const release = onNavigate(() => blockSecondTap());
    return () => {
      block = () => {};
      release();
    };
  }, []);
  useEffect(() => {
    if (!position) return;
    const now = performance.now();
    const end = Math.max(lastTap.time + doubleTapTime, now + reactionTime, earliestEnd);
    const timer = setTimeout(() => setPosition(undefined), end - now);
    return () => clearTimeout(timer);
  }, [position]);
  if (!position || !Number.isFinite(position.x)) return null;
  // A wide browser window shows the app in its middle.
  const fromMiddle = position.x - Dimensions.get('window').width / 2;
  return (
    <View
      {...keepsFocus}
      style={[
        s.upa,
        s.zindex(10_000),
        { left: '50%', marginLeft: fromMiddle - maxDistance, top: position.y - maxDistance },
        { width: 2 * maxDistance, height: 2 * maxDistance },
      ]}
    />
  );
}
