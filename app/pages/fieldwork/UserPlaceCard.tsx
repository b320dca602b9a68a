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
import { type FoundPlace, placeName } from './usePlace';

/** The user's address, and the time when it was found. */
export function UserPlaceCard({ place: { value, failure, reload } }: { place: FoundPlace }) {
  const text = value ? placeName(value) : failure ? '获取位置失败' : '正在定位...';
  return (
    <Card style={[s.udr, s.uac]}>
      <IconSvg type="xqlp_dw" width={20} height={20} newfill={palette.accent} />
      <View style={[s.uf1, s.mlr(8)]}>
        {value && (
          <Text style={[s.fSize(12), s.lh(17), s.color(palette.muted)]}>{value.foundAt}</Text>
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

/** How far apart two places can be, in kilometres, to be both visible at zoom level 13. */
const visibleDistance = 1.7;

/** Centre and zoom level at which both places are visible. */
const regionWith = (first: Position, second: Position) => ({
  center: {
    longitude: (first.longitude + second.longitude) / 2,
    latitude: (first.latitude + second.latitude) / 2,
  },
  zoomLevel: 13 - Math.max(0, Math.ceil(Math.log2(kilometres(first, second) / visibleDistance))),
});

interface PlaceMapProps {
  position: Position;
  destination?: Position;
  children?: ReactNode;
}

/** Small map with the user's position. `children` are further markers. */
export const PlaceMap = ({ position, destination = position, children }: PlaceMapProps) => (
  <View style={[s.h(160), s.mt(8), s.radiusA(8), s.uof]}>
    <MapView
      key={JSON.stringify([position, destination])}
      {...regionWith(position, destination)}
      showsLocationButton
    >
      <Marker coordinate={position} title="当前位置" />
      {children}
    </MapView>
  </View>
);
