import { type ReactNode, useContext, useMemo, useState } from 'react';
import { PanResponder, View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { IconSvg } from '../../core/controls/IconSvg';
import { Text } from '../../core/controls/Text';
import { useCurrent } from '../../core/frames/useCurrent';
import { palette } from '../../core/palette';
import type { Position } from '../../platform/location';
import { SurfaceContext } from './mapSurface';
import { pixelOf, positionAt } from './projection';

/** Wide enough for a finger, whatever the picture in it. */
const side = 44;

interface Props {
  coordinate: Position;
  /** The marker's picture, whose foot stands on the place; a pin without one. */
  icon?: () => ReactNode;
  /** Shown above the marker once it is tapped. */
  title?: string;
  draggable?: boolean;
  onDragEnd?: (place: Position) => void;
}

const pin = () => <IconSvg type="xqlp_dw2" width={36} height={36} newfill={palette.accent} />;

export function Marker({ coordinate, icon = pin, title, draggable, onDragEnd }: Props) {
  const { zoom, origin } = useContext(SurfaceContext);
  const [moved, setMoved] = useState({ x: 0, y: 0 });
  const [named, setNamed] = useState(false);
  const { x, y } = pixelOf(coordinate, zoom);
  const now = useCurrent({ x, y, zoom, draggable, onDragEnd });

  const gestures = useMemo(
    () =>
      PanResponder.create({
        onStartShouldSetPanResponder: () => true,
        onPanResponderTerminationRequest: () => !now.current.draggable,
        onPanResponderMove: (_, { dx, dy }) => {
          if (now.current.draggable) setMoved({ x: dx, y: dy });
        },
        onPanResponderRelease: (_, { dx, dy }) => {
          const marker = now.current;
          setMoved({ x: 0, y: 0 });
          if (Math.hypot(dx, dy) < 4) setNamed(shown => !shown);
          else if (marker.draggable)
            marker.onDragEnd?.(positionAt({ x: marker.x + dx, y: marker.y + dy }, marker.zoom));
        },
        onPanResponderTerminate: () => setMoved({ x: 0, y: 0 }),
      }),
    [now],
  );

  return (
    <View
      {...gestures.panHandlers}
      accessible
      accessibilityLabel={title ?? '地图标记'}
      style={[
        s.upa,
        s.uac,
        s.uje,
        { width: side, height: side },
        { left: x - origin.x - side / 2 + moved.x, top: y - origin.y - side + moved.y },
        named && s.zindex(1),
      ]}
    >
      {named && !!title && (
        <View style={[s.upa, s.uac, s.bottom_(side + 4), { width: 220 }]} pointerEvents="none">
          <Text
            style={[
              s.ptb(6),
              s.plr(10),
              s.radiusA(6),
              s.uof,
              s.bgColor(palette.ink),
              s.color('#fff'),
            ]}
          >
            {title}
          </Text>
        </View>
      )}
      {icon()}
    </View>
  );
}
