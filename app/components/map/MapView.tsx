import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { Animated, type StyleProp, View, type ViewStyle } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { useOnChange } from '../../core/frames/useOnChange';
import { Toast } from '../../core/kit';
import { isWeb } from '../../core/PlatformFlags';
import { messageOf } from '../../core/ShownError';
import { locationKit, type Position } from '../../platform/location';
import { MapButtons } from './MapButtons';
import { MapTiles } from './MapTiles';
import { SurfaceContext } from './mapSurface';
import {
  distanceBetween,
  type Pixel,
  pixelOf,
  positionAt,
  tileSize,
  tilesAround,
  zoomLevelOf,
} from './projection';
import { useMapGestures } from './useMapGestures';

export interface MapViewRef {
  /** Moves the map there; within one zoom level it glides for so many milliseconds. */
  setStatus(status: { center?: Position; zoomLevel?: number }, duration?: number): void;
}

interface Props {
  /** Where it starts. */
  center?: Position;
  zoomLevel?: number;
  scrollEnabled?: boolean;
  zoomEnabled?: boolean;
  showsZoomControls?: boolean;
  /** Offers to move to where the phone is. */
  showsLocationButton?: boolean;
  /** A tap beside the markers. */
  onClick?: (place: Position) => void;
  /** The map is there and can be moved. */
  created?: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  ref?: Ref<MapViewRef>;
}

const china = { longitude: 104.1, latitude: 35.9 };

/** A map that is dragged and zoomed, with markers as its children; the same on every platform. */
export function MapView(props: Props) {
  const { center = china, zoomLevel = 13, scrollEnabled = true, zoomEnabled = true } = props;
  const { showsZoomControls, showsLocationButton, onClick, created, style, children, ref } = props;
  const [size, setSize] = useState({ width: 0, height: 0 });
  const [surface, setSurface] = useState(() => {
    const zoom = zoomLevelOf(zoomLevel);
    return { zoom, origin: pixelOf(center, zoom) };
  });
  const { zoom, origin } = surface;
  /** The pixel in the middle of the window, and the one that the ground was last drawn around. */
  const middle = useRef<Pixel>(origin);
  const [ground, setGround] = useState<Pixel>(origin);
  const shift = useRef(new Animated.ValueXY()).current;

  function moveTo(to: Pixel, duration = 0) {
    const toValue = { x: origin.x - to.x, y: origin.y - to.y };
    if (duration) Animated.timing(shift, { toValue, duration, useNativeDriver: !isWeb }).start();
    else shift.setValue(toValue);
    middle.current = to;
    if (distanceBetween(to, ground) > tileSize / 4) setGround(to);
  }
  function show(place: Position, level: number, duration = 0) {
    const next = zoomLevelOf(level);
    const to = pixelOf(place, next);
    if (next === zoom && distanceBetween(to, middle.current) < 2 * size.height)
      return moveTo(to, duration);
    shift.setValue({ x: 0, y: 0 });
    setSurface({ zoom: next, origin: to });
    middle.current = to;
    setGround(to);
  }
  const here = () => positionAt(middle.current, zoom);
  const zoomBy = (steps: number) => show(here(), zoom + steps);

  useImperativeHandle(ref, () => ({
    setStatus: (status, duration) =>
      show(status.center ?? here(), status.zoomLevel ?? zoom, duration),
  }));
  useOnChange([zoomLevel], () => {
    if (zoomLevelOf(zoomLevel) !== zoom) show(here(), zoomLevel);
  });
  const ready = size.width > 0;
  useOnChange([ready], () => {
    if (ready) created?.();
  });

  const gestures = useMapGestures({
    middle,
    moveTo: scrollEnabled ? moveTo : undefined,
    zoomBy: zoomEnabled ? zoomBy : undefined,
    tap: point => {
      const { x, y } = middle.current;
      onClick?.(
        positionAt({ x: x + point.x - size.width / 2, y: y + point.y - size.height / 2 }, zoom),
      );
    },
  });

  async function locate() {
    try {
      show(await locationKit.current(), Math.max(zoom, 13), 1000);
    } catch (error) {
      Toast.fail(messageOf(error));
    }
  }

  return (
    <View
      style={[s.uf1, s.uof, s.bgColor('#F2F4F5'), style]}
      onLayout={event => setSize(event.nativeEvent.layout)}
      accessibilityLabel="地图"
    >
      <View {...gestures} style={[s.uf1]}>
        <Animated.View
          style={[
            s.upa,
            { left: size.width / 2, top: size.height / 2 },
            { transform: shift.getTranslateTransform() },
          ]}
        >
          <SurfaceContext value={surface}>
            {ready && (
              <View pointerEvents="none">
                <MapTiles tiles={tilesAround(ground, size.width, size.height, zoom)} {...surface} />
              </View>
            )}
            {children}
          </SurfaceContext>
        </Animated.View>
      </View>
      <MapButtons
        zoomBy={showsZoomControls ? zoomBy : undefined}
        locate={showsLocationButton ? locate : undefined}
      />
    </View>
  );
}
