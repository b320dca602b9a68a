import { useRef, useState } from 'react';
import { Animated, PanResponder } from 'react-native';
import { AtomicStyles as s } from '../AtomicStyles';
import { Image } from '../controls/Image';
import { fingerDistance } from './fingerDistance';

/** In milliseconds. */
const DOUBLE_TAP = 280;
const LONG_PRESS = 600;
const MAX_SCALE = 4;

interface Props {
  url: string;
  onTap: () => void;
  /** Called after a long press. */
  onHold?: () => void;
  /**
   * Reports whether the picture is enlarged. Swiping then moves the picture instead of showing the next
   * one.
   */
  onZoom: (zoomed: boolean) => void;
}

/** The position and the size of the picture, and the gestures that change them. */
function useZoom(callbacks: Omit<Props, 'url'>) {
  const latest = useRef(callbacks);
  latest.current = callbacks;

  const [gestures] = useState(() => {
    const scale = new Animated.Value(1);
    const position = new Animated.ValueXY();
    const gesture = { scale: 1, x: 0, y: 0, startDistance: 0, startScale: 1 };
    let tapTimer: ReturnType<typeof setTimeout> | undefined;
    let longPressTimer: ReturnType<typeof setTimeout> | undefined;

    function zoom(newScale: number) {
      gesture.scale = Math.min(Math.max(newScale, 1), MAX_SCALE);
      scale.setValue(gesture.scale);
      if (gesture.scale === 1) Object.assign(gesture, { x: 0, y: 0 });
      position.setValue({ x: gesture.x, y: gesture.y });
      latest.current.onZoom(gesture.scale > 1);
    }

    function onTapped() {
      if (tapTimer) {
        clearTimeout(tapTimer);
        tapTimer = undefined;
        return zoom(gesture.scale > 1 ? 1 : 2);
      }
      tapTimer = setTimeout(() => {
        tapTimer = undefined;
        latest.current.onTap();
      }, DOUBLE_TAP);
    }

    const { panHandlers } = PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onMoveShouldSetPanResponderCapture: event => fingerDistance(event) > 0,
      onPanResponderTerminationRequest: event => gesture.scale === 1 && !fingerDistance(event),
      onPanResponderGrant: () => {
        gesture.startDistance = 0;
        longPressTimer = setTimeout(() => {
          longPressTimer = undefined;
          latest.current.onHold?.();
        }, LONG_PRESS);
      },
      onPanResponderMove: (event, { dx, dy }) => {
        const distance = fingerDistance(event);
        if (distance || Math.hypot(dx, dy) > 5) clearTimeout(longPressTimer);
        if (!distance) {
          if (gesture.scale > 1 && !gesture.startDistance)
            position.setValue({ x: gesture.x + dx, y: gesture.y + dy });
          return;
        }
        if (!gesture.startDistance)
          Object.assign(gesture, { startDistance: distance, startScale: gesture.scale });
        zoom((gesture.startScale * distance) / gesture.startDistance);
      },
      onPanResponderTerminate: () => clearTimeout(longPressTimer),
      onPanResponderRelease: (_, { dx, dy }) => {
        clearTimeout(longPressTimer);
        if (gesture.startDistance) return;
        const isTap = Math.hypot(dx, dy) < 5;
        // A long press has already called `onHold`.
        if (isTap && longPressTimer) onTapped();
        else if (!isTap && gesture.scale > 1)
          Object.assign(gesture, { x: gesture.x + dx, y: gesture.y + dy });
      },
    });
    return { panHandlers, transform: [...position.getTranslateTransform(), { scale }] };
  });
  return gestures;
}

/** A picture as wide as the screen, which two fingers or a double tap enlarge. */
export function ZoomImage({ url, ...callbacks }: Props) {
  const { panHandlers, transform } = useZoom(callbacks);
  return (
    <Animated.View {...panHandlers} style={[s.w_(s.winw), s.h_(s.winh), { transform }]}>
      <Image source={{ uri: url }} resizeMode="contain" style={[s.w100, s.h100]} />
    </Animated.View>
  );
}
