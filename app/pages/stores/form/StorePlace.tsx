import { useEffect, useState } from 'react';
import { View } from 'react-native';
import {
  askPage,
  getPosition,
  MapView,
  Marker,
  Pill,
  palette,
  AtomicStyles as s,
  Text,
} from '../../../ComponentLibrary';
import { showFailure } from '../../../core/controls/Button';
import type { Position } from '../../../platform/location';
import type { StoreLocation } from '../StoreAddressConfirm';

interface Props {
  value?: Position;
  /** Until a place is picked, a new store gets the user's position. */
  isNew?: boolean;
  /** Called with a picked place, and its address if known. Without this function it can't be changed. */
  onChange?: (place: Position, address?: string) => void;
}

export function StorePlace({ value, isNew, onChange }: Props) {
  const [userPosition, setUserPosition] = useState<Position>();
  useEffect(() => {
    if (isNew) getPosition().then(setUserPosition, showFailure);
  }, [isNew]);
  const position = value ?? userPosition;

  async function pick() {
    const location = await askPage<StoreLocation>(
      'StoreAddressConfirm',
      { data: position },
      'callback',
    );
    if (!location) return;
    const { storeAddress, ...place } = location;
    onChange?.(place, storeAddress);
  }
  return (
    <View style={s.ptb(8)}>
      <View style={[s.h(150), s.radiusA(8), s.uof, s.ujc, s.bgColor('#F2F4F5')]}>
        {position ? (
          <MapView
            key={`${position.longitude},${position.latitude}`}
            center={position}
            scrollEnabled={false}
          >
            <Marker coordinate={position} />
          </MapView>
        ) : (
          <Text style={[s.utxc, s.fSize(13), s.color(palette.muted)]}>暂未标记门店位置</Text>
        )}
      </View>
      {onChange && <Pill plain label="在地图上选择" onPress={pick} style={s.mt(10)} />}
    </View>
  );
}
