import { useMemo } from 'react';
import { PanResponder } from 'react-native';
import { useLatest } from '../../core/frames/useLatest';
import { fingerDistance } from '../../core/popups/fingerDistance';
import type { Pixel } from './projection';

interface Map {
  middle: { current: Pixel };
  moveTo?: (middle: Pixel) => void;
  zoomBy?: (steps: number) => void;
  /** Called for taps. The point is relative to the map's corner. */
  tap: (point: Pixel) => void;
}

/** One finger moves the map. Two fingers or a wheel zoom it level by level. */
export function useMapGestures(map: Map) {
  const latest = useLatest(map);
  return useMemo(() => {
    let start: Pixel = { x: 0, y: 0 };
    let tapPoint: Pixel = start;
    let startDistance = 0;
    let wheelDelta = 0;

    const { panHandlers } = PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onPanResponderTerminationRequest: () => !latest.current.moveTo,
      onPanResponderGrant({ nativeEvent }) {
        start = latest.current.middle.current;
        tapPoint = { x: nativeEvent.locationX, y: nativeEvent.locationY };
        startDistance = 0;
      },
      onPanResponderMove(event, { dx, dy }) {
        const { moveTo, zoomBy } = latest.current;
        const distance = fingerDistance(event);
        if (!distance) {
          if (!startDistance) moveTo?.({ x: start.x - dx, y: start.y - dy });
          return;
        }
        startDistance ||= distance;
        const ratio = distance / startDistance;
        if (ratio > 0.6 && ratio < 1.6) return;
        zoomBy?.(ratio > 1 ? 1 : -1);
        startDistance = distance;
      },
      onPanResponderRelease(_, { dx, dy }) {
        if (!startDistance && Math.hypot(dx, dy) < 4) latest.current.tap(tapPoint);
      },
    });

    const onWheel = (event: { deltaY: number }) => {
      wheelDelta += event.deltaY;
      if (Math.abs(wheelDelta) < 60) return;
      latest.current.zoomBy?.(wheelDelta < 0 ? 1 : -1);
      wheelDelta = 0;
    };
    return { ...panHandlers, onWheel };
  }, [latest]);
}
