import type { ReactNode } from 'react';
import { View } from 'react-native';
import {
  Button,
  Card,
  IconSvg,
  MapView,
  Marker,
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
      <IconSvg type="xqlp_dw" width={20} height={20} newfill="#00AAA6" />
      <View style={[s.uf1, s.mlr(8)]}>
        {value && <Text style={[s.fSize(12), s.lh(17), s.color('#86909C')]}>{value.since}</Text>}
        <Text style={[s.fSize(14), s.lh(20), s.color('#262626')]}>{text}</Text>
      </View>
      <Button
        accessibilityLabel="重新定位"
        onPress={reload}
        style={[s.w(44), s.h(44), s.mr(-8), s.uac, s.ujc]}
      >
        <IconSvg type="xqlp_sx" width={20} height={20} newfill="#00AAA6" />
      </Button>
    </Card>
  );
}

interface SpotProps {
  /** In the middle. */
  at: Position;
  children?: ReactNode;
}

/** A small map around a place, with what else is marked on it. */
export const Spot = ({ at, children }: SpotProps) => (
  <View style={[s.h(160), s.mt(8), s.radiusA(8), s.uof]}>
    <MapView key={`${at.longitude},${at.latitude}`} center={at} showsLocationButton>
      <Marker coordinate={at} title="当前位置" />
      {children}
    </MapView>
  </View>
);
