/*
 * Draws a circle of a given ground radius as a round view on a map surface. The surface's context
 * supplies zoom and origin, which turn the centre into an offset inside it.
 */
import { useContext } from 'react';
import { View } from 'react-native';
import { SurfaceContext } from '../components/map/mapSurface';
import { pixelOf } from '../components/map/projection';
import { AtomicStyles as s } from '../core/AtomicStyles';
import { palette } from '../core/palette';
import type { Position } from '../platform/location';

interface Props {
  center: Position;
  /** In metres. */
  radius: number;
  fillColor?: string;
  strokeColor?: string;
}

const equatorLength = 40_075_016;

export function Circle(props: Props) {
  const { center, radius, fillColor = 'rgba(0,170,166,.12)', strokeColor = palette.accent } = props;
  const { zoom, origin } = useContext(SurfaceContext);
  const { x, y } = pixelOf(center, zoom);
  // A metre takes more pixels away from the equator. At zoom 16 it is 16,777,216 / 40,075,016 ≈
  // 0.42 pixels on the equator, and twice that at latitude 60.
  const pixelsPerMetre =
    (256 * 2 ** zoom) / (equatorLength * Math.cos((center.latitude * Math.PI) / 180));
  const radiusInPixels = radius * pixelsPerMetre;
  return (
    <View
      pointerEvents="none"
      style={[
        s.upa,
        s.ba(1),
        s.bdColor(strokeColor),
        s.bgColor(fillColor),
        { width: radiusInPixels * 2, height: radiusInPixels * 2, borderRadius: radiusInPixels },
        { left: x - origin.x - radiusInPixels, top: y - origin.y - radiusInPixels },
      ]}
    />
  );
}
