import { useRef, useState } from 'react';
import { Animated, PanResponder } from 'react-native';
import { AtomicStyles as s } from '../AtomicStyles';
import { Image } from '../controls/Image';
import { fingerDistance } from './fingerDistance';

const DOUBLE_TAP = 280;
const LONG_PRESS = 600;
const LARGEST = 4;

interface Props {
  url: string;
  onTap: () => void;
  /** After a long press. */
  onHold?: () => void;
  /** Tells whether the picture is enlarged: then a finger moves it instead of turning the page. */
  onZoom: (zoomed: boolean) => void;
}

/** The picture's position and size, and the gestures that change them. */
function useZoom(told: Omit<Props, 'url'>) {
  const now = useRef(told);
  now.current = told;

  const [moving] = useState(() => {
    const scale = new Animated.Value(1);
    const place = new Animated.ValueXY();
    const held = { scale: 1, x: 0, y: 0, apart: 0, from: 1 };
    let tap: ReturnType<typeof setTimeout> | undefined;
    let hold: ReturnType<typeof setTimeout> | undefined;

    function zoom(to: number) {
      held.scale = Math.min(Math.max(to, 1), LARGEST);
      scale.setValue(held.scale);
      if (held.scale === 1) Object.assign(held, { x: 0, y: 0 });
      place.setValue({ x: held.x, y: held.y });
      now.current.onZoom(held.scale > 1);
    }

    function onTapped() {
      if (tap) {
        clearTimeout(tap);
        tap = undefined;
        return zoom(held.scale > 1 ? 1 : 2);
      }
      tap = setTimeout(() => {
        tap = undefined;
        now.current.onTap();
      }, DOUBLE_TAP);
    }

    const { panHandlers } = PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onMoveShouldSetPanResponderCapture: event => fingerDistance(event) > 0,
      onPanResponderTerminationRequest: event => held.scale === 1 && !fingerDistance(event),
      onPanResponderGrant: () => {
        held.apart = 0;
        hold = setTimeout(() => {
          hold = undefined;
          now.current.onHold?.();
        }, LONG_PRESS);
      },
      onPanResponderMove: (event, { dx, dy }) => {
        const apart = fingerDistance(event);
        if (apart || Math.hypot(dx, dy) > 5) clearTimeout(hold);
        if (!apart) {
          if (held.scale > 1 && !held.apart) place.setValue({ x: held.x + dx, y: held.y + dy });
          return;
        }
        if (!held.apart) Object.assign(held, { apart, from: held.scale });
        zoom((held.from * apart) / held.apart);
      },
      onPanResponderTerminate: () => clearTimeout(hold),
      onPanResponderRelease: (_, { dx, dy }) => {
        clearTimeout(hold);
        if (held.apart) return;
        const tapped = Math.hypot(dx, dy) < 5;
        // A long press has already called `onHold`.
        if (tapped && hold) onTapped();
        else if (!tapped && held.scale > 1) Object.assign(held, { x: held.x + dx, y: held.y + dy });
      },
    });
    return { panHandlers, transform: [...place.getTranslateTransform(), { scale }] };
  });
  return moving;
}

/** A picture as wide as the screen: two fingers or a double tap enlarge it. */
export function ZoomImage({ url, ...told }: Props) {
  const { panHandlers, transform } = useZoom(told);
  return (
    <Animated.View {...panHandlers} style={[s.w_(s.winw), s.h_(s.winh), { transform }]}>
      <Image source={{ uri: url }} resizeMode="contain" style={[s.w100, s.h100]} />
    </Animated.View>
  );
}
