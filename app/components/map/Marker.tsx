import { type ReactNode, useContext, useMemo, useState } from 'react';
import { PanResponder, View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { IconSvg } from '../../core/controls/IconSvg';
import { Text } from '../../core/controls/Text';
import { useLatest } from '../../core/frames/useLatest';
import { palette } from '../../core/palette';
import type { Position } from '../../platform/location';
import { SurfaceContext } from './mapSurface';
import { pixelOf, positionAt } from './projection';

/** Large enough for a finger, also with a small picture. */
const side = 44;

interface Props {
  coordinate: Position;
  /** The marker's picture. Its bottom is at the position. Default: a pin. */
  icon?: () => ReactNode;
  /** Shown above the marker once it is tapped. */
  title?: string;
  draggable?: boolean;
  onDragEnd?: (place: Position) => void;
}

const pin = () => <IconSvg type="xqlp_dw2" width={36} height={36} newfill={palette.accent} />;

export function Marker({ coordinate, icon = pin, title, draggable, onDragEnd }: Props) {
  const { zoom, origin } = useContext(SurfaceContext);
  const [offset, setOffset] = useState({ x: 0, y: 0 });
  const [showsTitle, setShowsTitle] = useState(false);
  const { x, y } = pixelOf(coordinate, zoom);
  const latest = useLatest({ x, y, zoom, draggable, onDragEnd });

  const gestures = useMemo(
    () =>
      PanResponder.create({
        onStartShouldSetPanResponder: () => true,
        onPanResponderTerminationRequest: () => !latest.current.draggable,
        onPanResponderMove: (_, { dx, dy }) => {
          if (latest.current.draggable) setOffset({ x: dx, y: dy });
        },
        onPanResponderRelease: (_, { dx, dy }) => {
          const marker = latest.current;
          setOffset({ x: 0, y: 0 });
          if (Math.hypot(dx, dy) < 4) setShowsTitle(isShown => !isShown);
          else if (marker.draggable)
            marker.onDragEnd?.(positionAt({ x: marker.x + dx, y: marker.y + dy }, marker.zoom));
        },
        onPanResponderTerminate: () => setOffset({ x: 0, y: 0 }),
      }),
    [latest],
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
        { left: x - origin.x - side / 2 + offset.x, top: y - origin.y - side + offset.y },
        showsTitle && s.zindex(1),
      ]}
    >
      {showsTitle && !!title && (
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
