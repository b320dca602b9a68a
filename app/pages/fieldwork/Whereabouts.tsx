import type { ReactNode } from 'react';
import { View } from 'react-native';
import {
  Button,
  Card,
  IconSvg,
  kilometres,
  MapView,
  Marker,
  palette,
  AtomicStyles as s,
  Text,
} from '../../ComponentLibrary';
import type { Position } from '../../platform/location';
import { type FoundPlace, spotNamed } from './usePlace';

/** Where the user stands, and since when that is known. */
export function Whereabouts({ place: { value, failure, reload } }: { place: FoundPlace }) {
  const text = value ? spotNamed(value) : failure ? '获取位置失败' : '正在定位...';
  return (
    <Card style={[s.udr, s.uac]}>
      <IconSvg type="xqlp_dw" width={20} height={20} newfill={palette.accent} />
      <View style={[s.uf1, s.mlr(8)]}>
        {value && (
          <Text style={[s.fSize(12), s.lh(17), s.color(palette.muted)]}>{value.since}</Text>
        )}
        <Text style={[s.fSize(14), s.lh(20), s.color(palette.ink)]}>{text}</Text>
      </View>
      <Button
        accessibilityLabel="重新定位"
        onPress={reload}
        style={[s.w(44), s.h(44), s.mr(-8), s.uac, s.ujc]}
      >
        <IconSvg type="xqlp_sx" width={20} height={20} newfill={palette.accent} />
      </Button>
    </Card>
  );
}

/** Two places so far apart, in kilometres, are both in sight on a map of the usual scale. */
const inSight = 1.7;

/** The part of the map that shows both places. */
const partWith = (one: Position, other: Position) => ({
  center: {
    longitude: (one.longitude + other.longitude) / 2,
    latitude: (one.latitude + other.latitude) / 2,
  },
  zoomLevel: 13 - Math.max(0, Math.ceil(Math.log2(kilometres(one, other) / inSight))),
});

interface SpotProps {
  /** Where the user is. */
  at: Position;
  /** Where they want to go. */
  to?: Position;
  children?: ReactNode;
}

/** A small map around the user, with what else is marked on it. */
export const Spot = ({ at, to = at, children }: SpotProps) => (
  <View style={[s.h(160), s.mt(8), s.radiusA(8), s.uof]}>
    <MapView key={JSON.stringify([at, to])} {...partWith(at, to)} showsLocationButton>
      <Marker coordinate={at} title="当前位置" />
      {children}
    </MapView>
  </View>
);
