import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { Dimensions, View, type ViewInstance, type ViewProps } from 'react-native';
import { AtomicStyles as s } from '../AtomicStyles';
import { onNavigate } from '../inFront';
import { lastTap } from './lastTap';

/** The longest time between the two taps of a double tap, in milliseconds. */
const doubleTapTime = 450;
/** Milliseconds that users need to see a change and to tap what is new. */
const reactionTime = 300;
/** Users who don't see the effect of a tap at once tap again, about a second later. */
const impatienceTime = 1200;
/** Milliseconds in which a browser that was busy handles the taps made meanwhile. Its timers come before them. */
const catchUpTime = 100;

/** A part of the window, in points. */
export interface Area {
  x: number;
  y: number;
  width: number;
  height: number;
}

const containsLastTap = ({ x, y, width, height }: Area) =>
  lastTap.x >= x && lastTap.x <= x + width && lastTap.y >= y && lastTap.y <= y + height;

let coverBriefly = () => {};
let coverLonger = () => {};

/** Call this when something else appears where the user has tapped: a popup, a page, the next row. */
export function blockSecondTap(changed?: Area) {
  if (!changed || containsLastTap(changed)) coverBriefly();
}

/**
 * The same for more than a second. Call this when something was sent or removed, and when something appears that
 * sends, chooses or removes at the first tap. Not for what users tap without looking, like the next field.
 */
export function blockImpatientTap(changed?: Area) {
  if (changed && !containsLastTap(changed)) return;
  coverBriefly();
  coverLonger();
}

/** A ref for buttons that send without a question: when they appear, an impatient tap hits none of them. */
export function useBlockedAtFirst(appeared: boolean) {
  const view = useRef<ViewInstance>(null);
  useLayoutEffect(() => {
    if (appeared)
      view.current?.measureInWindow((x, y, width, height) =>
        blockImpatientTap({ x, y, width, height }),
      );
  }, [appeared]);
  return view;
}

/** In browsers, a tap beside a field would close the keyboard that the first tap has opened. */
const keepsFocus = { onMouseDown: (event: Event) => event.preventDefault() } as ViewProps;

/**
 * A cover for the position of the last tap, and a function that shows it until the time that `end` returns.
 * `distance`: how far from the position it reaches, in points.
 */
function useCover(distance: number, end: () => number) {
  const [position, setPosition] = useState<{ x: number; y: number }>();
  // biome-ignore lint/correctness/useExhaustiveDependencies: each call of `show` creates a new position
  useEffect(() => {
    if (!position) return;
    const catchUp = () => {
      timer = setTimeout(() => setPosition(undefined), catchUpTime);
    };
    let timer = setTimeout(catchUp, end() - performance.now() - catchUpTime);
    return () => clearTimeout(timer);
  }, [position]);
  const show = () => setPosition({ ...lastTap });
  if (!position || !Number.isFinite(position.x)) return { show };
  // A wide browser window shows the app in its middle.
  const fromMiddle = position.x - Dimensions.get('window').width / 2;
  const place = {
    left: '50%',
    marginLeft: fromMiddle - distance,
    top: position.y - distance,
  } as const;
  const size = { width: 2 * distance, height: 2 * distance };
  return { show, cover: <View {...keepsFocus} style={[s.upa, s.zindex(10_000), place, size]} /> };
}

/** Covers the position of the last tap for a moment, so that a second tap hits nothing. */
export function SecondTap() {
  const brief = useCover(40, () =>
    Math.max(lastTap.time + doubleTapTime, performance.now() + reactionTime),
  );
  // Impatient users aim better than those who tap twice quickly, and others may want what is close by.
  const longer = useCover(20, () => performance.now() + impatienceTime);
  // biome-ignore lint/correctness/useExhaustiveDependencies: both functions only set a state
  useEffect(() => {
    coverBriefly = brief.show;
    coverLonger = longer.show;
    const release = onNavigate(() => blockSecondTap());
    return () => {
      coverBriefly = coverLonger = () => {};
      release();
    };
  }, []);
  return (
    <>
      {brief.cover}
      {longer.cover}
    </>
  );
}
