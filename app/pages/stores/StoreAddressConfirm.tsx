import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import {
  ActivityIndicator,
  addressText,
  Button,
  getPosition,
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
} from '../../ComponentLibrary';
import type { MapViewRef } from '../../components/map/MapView';
import { useAnswer } from '../../core/frames/useAnswer';
import type { Position } from '../../platform/location';

/** A position on the map, and its address, which may be empty. */
export interface StoreLocation extends Position {
  storeAddress: string;
}

export interface Params {
  /** The store's current position. */
  data: Partial<Position>;
  callback: (place: StoreLocation) => void;
}

function throwNoPlace(): never {
  throw new ShownError('请在地图上选择门店的位置');
}

/** Picker for a store's position: first that of the user, then wherever the map is tapped. */
export default function StoreAddressConfirm() {
  const { data: storedPosition, callback } = useParams<Params>();
  const leave = useLeave();
  const map = useRef<MapViewRef>(null);
  const [tappedPosition, setTappedPosition] = useState<Position>();
  const place = useAnswer(
    tappedPosition ? `${tappedPosition.longitude},${tappedPosition.latitude}` : 'here',
    () => toastFailure(tappedPosition ? placeAt(tappedPosition) : getPosition().then(placeAt)),
  );
  const position = tappedPosition ?? place.value ?? positionOf(storedPosition);

  useEffect(() => {
    if (place.value) map.current?.setStatus({ center: place.value, zoomLevel: 13 }, 1000);
  }, [place.value]);

  const locate = () => (tappedPosition ? setTappedPosition(undefined) : place.reload());

  async function confirm() {
    const settledPlace = await place.settled();
    const { longitude, latitude } = settledPlace ?? position ?? throwNoPlace();
    callback?.({
      longitude,
      latitude,
      storeAddress: settledPlace ? addressText(settledPlace) : '',
    });
    leave();
  }
  return (
    <Page title="门店地址">
      <View style={s.uf1}>
        <MapView ref={map} center={position} showsZoomControls onClick={setTappedPosition}>
          {position && <Marker coordinate={position} draggable onDragEnd={setTappedPosition} />}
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
