/*
 * Shows a map on which one marker can be moved, with the address of its position written below. A
 * tap on the map and the end of a drag take the same path: move the marker, then look up the
 * address. The button for the current position goes another way, since it also has to move the map
 * itself.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';
import {
  addressText,
  Button,
  Geolocation,
  getAddress,
  MapView,
  Marker,
  palette,
  AtomicStyles as s,
  Text,
} from '../../../ComponentLibrary';
import type { MapViewRef } from '../../../components/map/MapView';
import { Circle } from '../../../library';
import type { Position } from '../../../platform/location';
import { Section } from './Section';

/**
 * Centre of both the map and the circle, and the first place of the movable marker. Only the
 * marker leaves it later.
 */
const qingdao = { longitude: 120.4682, latitude: 36.1073 };

export function Places() {
  const map = useRef<MapViewRef>(null);
  const [point, setPoint] = useState(qingdao);
  const [address, setAddress] = useState('点击地图或拖动标记');

  // The marker moves before the lookup is awaited, so it follows the finger at once and the text
  // catches up afterwards.
  async function choose({ longitude, latitude }: Position) {
    setPoint({ longitude, latitude });
    setAddress(addressText(await getAddress(longitude, latitude)));
  }
  // The position already carries what `addressText` needs, so there is no second lookup. The
  // `center` prop stays the same, which is why the map is moved through its ref; the ref may be
  // empty if the sheet was closed during the wait.
  async function locate() {
    const position = await Geolocation();
    setPoint(position);
    setAddress(addressText(position));
    map.current?.setStatus({ center: position, zoomLevel: 13 }, 1000);
  }

  return (
    <Section title="MapView with a circle and a marker that can be dragged">
      <View style={s.h(320)}>
        <MapView
          ref={map}
          center={qingdao}
          showsZoomControls
          showsLocationButton
          onClick={choose}
          style={s.radiusA(8)}
        >
          <Circle center={qingdao} radius={900} />
          <Marker coordinate={{ longitude: 120.45, latitude: 36.12 }} title="海岚电器崂山旗舰店" />
          <Marker coordinate={point} draggable onDragEnd={choose} />
        </MapView>
      </View>
      <View style={[s.udr, s.uac, s.mt(8)]}>
        <Text style={[s.uf1, s.color(palette.body)]}>{address}</Text>
        <Button style={s.pa(10)} onPress={locate}>
          <Text style={s.color(palette.accent)}>当前位置</Text>
        </Button>
      </View>
    </Section>
  );
}
