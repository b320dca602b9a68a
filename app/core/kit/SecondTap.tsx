import { useEffect, useState } from 'react';
import { Dimensions, View } from 'react-native';
import { AtomicStyles as s } from '../AtomicStyles';
import { onMove } from '../inFront';
import { finger } from './finger';

/** A second tap comes at most so far from the first, in points. */
const reach = 40;
/** For so long after a change, in milliseconds, a tap is meant for what was there before. */
const slowTap = 500;

let cover = () => {};

/** To be called when something else comes up under the user's finger: a popup, a page, the next row. */
export const movedUnderFinger = () => cover();

/** Covers the place that the user has just touched, so that the second half of a double tap hits nothing. */
export function SecondTap() {
  const [place, setPlace] = useState<typeof finger>();
  useEffect(() => {
    cover = () => setPlace({ ...finger });
    const release = onMove(movedUnderFinger);
    return () => {
      cover = () => {};
      release();
    };
  }, []);
  useEffect(() => {
    const timer = place && setTimeout(() => setPlace(undefined), slowTap);
    return () => clearTimeout(timer);
  }, [place]);
  if (!place || !Number.isFinite(place.x)) return null;
  // A wide browser window shows the app in its middle.
  const fromMiddle = place.x - Dimensions.get('window').width / 2;
  return (
    <View
      style={[
        s.upa,
        s.zindex(10_000),
        { left: '50%', marginLeft: fromMiddle - reach, top: place.y - reach },
        { width: 2 * reach, height: 2 * reach },
      ]}
    />
  );
}
