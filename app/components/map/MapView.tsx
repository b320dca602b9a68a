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
  /** Moves the map. `duration` in ms animates the move, if the zoom level stays the same. */
  setStatus(status: { center?: Position; zoomLevel?: number }, duration?: number): void;
}

interface Props {
  /** The initial centre. */
  center?: Position;
  zoomLevel?: number;
  scrollEnabled?: boolean;
  zoomEnabled?: boolean;
  showsZoomControls?: boolean;
  /** Shows a button that moves the map to the phone's position. */
  showsLocationButton?: boolean;
  /** Called for taps that don't hit a marker. */
  onClick?: (place: Position) => void;
  /** Called once the map can be moved. */
  created?: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  ref?: Ref<MapViewRef>;
}

const china = { longitude: 104.1, latitude: 35.9 };

/** A map that can be moved and zoomed. Its children are markers. */
export function MapView(props: Props) {
  const { center = china, zoomLevel = 13, scrollEnabled = true, zoomEnabled = true } = props;
  const { showsZoomControls, showsLocationButton, onClick, created, style, children, ref } = props;
  const [size, setSize] = useState({ width: 0, height: 0 });
  const [surface, setSurface] = useState(() => {
    const zoom = zoomLevelOf(zoomLevel);
    return { zoom, origin: pixelOf(center, zoom) };
  });
  const { zoom, origin } = surface;
  /** `middle` follows every move. The tiles are only drawn again when it is far from `tilesCentre`. */
  const middle = useRef<Pixel>(origin);
  const [tilesCentre, setTilesCentre] = useState<Pixel>(origin);
  const offset = useRef(new Animated.ValueXY()).current;

  function moveTo(target: Pixel, duration = 0) {
    const toValue = { x: origin.x - target.x, y: origin.y - target.y };
    if (duration) Animated.timing(offset, { toValue, duration, useNativeDriver: !isWeb }).start();
    else offset.setValue(toValue);
    middle.current = target;
    if (distanceBetween(target, tilesCentre) > tileSize / 4) setTilesCentre(target);
  }
  function show(position: Position, level: number, duration = 0) {
    const newZoom = zoomLevelOf(level);
    const target = pixelOf(position, newZoom);
    if (newZoom === zoom && distanceBetween(target, middle.current) < 2 * size.height)
      return moveTo(target, duration);
    offset.setValue({ x: 0, y: 0 });
    setSurface({ zoom: newZoom, origin: target });
    middle.current = target;
    setTilesCentre(target);
  }
  const centrePosition = () => positionAt(middle.current, zoom);
  const zoomBy = (levels: number) => show(centrePosition(), zoom + levels);

  useImperativeHandle(ref, () => ({
    setStatus: (status, duration) =>
      show(status.center ?? centrePosition(), status.zoomLevel ?? zoom, duration),
  }));
  useOnChange([zoomLevel], () => {
    if (zoomLevelOf(zoomLevel) !== zoom) show(centrePosition(), zoomLevel);
  });
  const isReady = size.width > 0;
  useOnChange([isReady], () => {
    if (isReady) created?.();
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
            { transform: offset.getTranslateTransform() },
          ]}
        >
          <SurfaceContext value={surface}>
            {isReady && (
              <View pointerEvents="none">
                <MapTiles
                  tiles={tilesAround(tilesCentre, size.width, size.height, zoom)}
                  {...surface}
                />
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
