import { useMemo } from 'react';
import { PanResponder } from 'react-native';
import { useCurrent } from '../../core/frames/useCurrent';
import { fingersApart } from '../../core/popups/fingersApart';
import type { Pixel } from './projection';

interface Map {
  middle: { current: Pixel };
  moveTo?: (middle: Pixel) => void;
  zoomBy?: (steps: number) => void;
  /** A tap, measured from the map's corner. */
  tap: (point: Pixel) => void;
}

/** One finger moves the map, two zoom it level by level, a wheel does too. */
export function useMapGestures(map: Map) {
  const now = useCurrent(map);
  return useMemo(() => {
    let start: Pixel = { x: 0, y: 0 };
    let from: Pixel = start;
    let apart = 0;
    let turned = 0;

    const { panHandlers } = PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onPanResponderTerminationRequest: () => !now.current.moveTo,
      onPanResponderGrant({ nativeEvent }) {
        start = now.current.middle.current;
        from = { x: nativeEvent.locationX, y: nativeEvent.locationY };
        apart = 0;
      },
      onPanResponderMove(event, { dx, dy }) {
        const { moveTo, zoomBy } = now.current;
        const width = fingersApart(event);
        if (!width) {
          if (!apart) moveTo?.({ x: start.x - dx, y: start.y - dy });
          return;
        }
        apart ||= width;
        const ratio = width / apart;
        if (ratio > 0.6 && ratio < 1.6) return;
        zoomBy?.(ratio > 1 ? 1 : -1);
        apart = width;
      },
      onPanResponderRelease(_, { dx, dy }) {
        if (!apart && Math.hypot(dx, dy) < 4) now.current.tap(from);
      },
    });

    const onWheel = (event: { deltaY: number }) => {
      turned += event.deltaY;
      if (Math.abs(turned) < 60) return;
      now.current.zoomBy?.(turned < 0 ? 1 : -1);
      turned = 0;
    };
    return { ...panHandlers, onWheel };
  }, [now]);
}
