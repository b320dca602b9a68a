import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import {
  ActivityIndicator,
  addressText,
  Button,
  IconSvg,
  MainButton,
  MapView,
  Marker,
  Page,
  palette,
  placeAt,
  positionOf,
  ShownError,
  AtomicStyles as s,
  Text,
  toastFailure,
  useLeave,
  useParams,
  whereAmI,
} from '../../ComponentLibrary';
import type { MapViewRef } from '../../components/map/MapView';
import { useAnswer } from '../../core/frames/useAnswer';
import type { Position } from '../../platform/location';

/** A place on the map, and what stands there as far as the map knows. */
export interface Located extends Position {
  storeAddress: string;
}

export interface Params {
  /** Where the store was so far. */
  data: Partial<Position>;
  callback: (place: Located) => void;
}

function noPlace(): never {
  throw new ShownError('请在地图上选择门店的位置');
}

/** Puts a store on the map: first where the user is, then wherever the map is tapped. */
export default function StoreAddressConfirm() {
  const { data, callback } = useParams<Params>();
  const leave = useLeave();
  const map = useRef<MapViewRef>(null);
  const [tapped, setTapped] = useState<Position>();
  const place = useAnswer(tapped ? `${tapped.longitude},${tapped.latitude}` : 'here', () =>
    toastFailure(tapped ? placeAt(tapped) : whereAmI().then(placeAt)),
  );
  const spot = tapped ?? place.value ?? positionOf(data);

  useEffect(() => {
    if (place.value) map.current?.setStatus({ center: place.value, zoomLevel: 13 }, 1000);
  }, [place.value]);

  const locate = () => (tapped ? setTapped(undefined) : place.reload());

  async function confirm() {
    const found = await place.settled();
    const { longitude, latitude } = found ?? spot ?? noPlace();
    callback?.({ longitude, latitude, storeAddress: found ? addressText(found) : '' });
    leave();
  }
  return (
    <Page title="门店地址">
      <View style={s.uf1}>
        <MapView ref={map} center={spot} showsZoomControls onClick={setTapped}>
          {spot && <Marker coordinate={spot} draggable onDragEnd={setTapped} />}
        </MapView>
      </View>
      <View style={[s.udr, s.uac, s.pl(12), s.minh(72), s.bgColor('#fff')]}>
        <View style={[s.uf1, s.ptb(10)]}>
          <Text style={[s.fSize(14), s.fWeight('600'), s.color(palette.ink)]}>门店地址</Text>
          <Text numberOfLines={2} style={[s.mt(4), s.fSize(13), s.lh(18), s.color(palette.body)]}>
            {place.value && addressText(place.value)}
          </Text>
        </View>
        <Button
          accessibilityLabel="重新定位"
          onPress={locate}
          style={[s.w(48), s.h(48), s.uac, s.ujc]}
        >
          {place.loading ? (
            <ActivityIndicator />
          ) : (
            <IconSvg type="icondingwei" width={20} height={20} newfill={palette.accent} />
          )}
        </Button>
      </View>
      <MainButton label="地址确认" onPress={confirm} />
    </Page>
  );
}
