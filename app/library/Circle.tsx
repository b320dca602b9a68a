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

const equator = 40_075_016;

/** An area around a place. */
export function Circle(props: Props) {
  const { center, radius, fillColor = 'rgba(0,170,166,.12)', strokeColor = palette.accent } = props;
  const { zoom, origin } = useContext(SurfaceContext);
  const { x, y } = pixelOf(center, zoom);
  const metre = (256 * 2 ** zoom) / (equator * Math.cos((center.latitude * Math.PI) / 180));
  const half = radius * metre;
  return (
    <View
      pointerEvents="none"
      style={[
        s.upa,
        s.ba(1),
        s.bdColor(strokeColor),
        s.bgColor(fillColor),
        { width: half * 2, height: half * 2, borderRadius: half },
        { left: x - origin.x - half, top: y - origin.y - half },
      ]}
    />
  );
}
