import { useEffect, useState } from 'react';
import { View } from 'react-native';
import {
  askPage,
  MapView,
  Marker,
  Pill,
  palette,
  AtomicStyles as s,
  Text,
  whereAmI,
} from '../../../ComponentLibrary';
import { showFailure } from '../../../core/controls/Button';
import type { Position } from '../../../platform/location';
import type { Located } from '../StoreAddressConfirm';

interface Props {
  value?: Position;
  /** Without a picked place, a new store gets the position of the user who saves it. */
  isNew?: boolean;
  /** With the address that the map knows for a place picked there. Without it the place stands. */
  onChange?: (place: Position, address?: string) => void;
}

/** Where the store is. */
export function StorePlace({ value, isNew, onChange }: Props) {
  const [here, setHere] = useState<Position>();
  useEffect(() => {
    if (isNew) whereAmI().then(setHere, showFailure);
  }, [isNew]);
  const shown = value ?? here;

  async function pick() {
    const picked = await askPage<Located>('StoreAddressConfirm', { data: shown }, 'callback');
    if (!picked) return;
    const { storeAddress, ...place } = picked;
    onChange?.(place, storeAddress);
  }
  return (
    <View style={s.ptb(8)}>
      <View style={[s.h(150), s.radiusA(8), s.uof, s.ujc, s.bgColor('#F2F4F5')]}>
        {shown ? (
          <MapView
            key={`${shown.longitude},${shown.latitude}`}
            center={shown}
            scrollEnabled={false}
          >
            <Marker coordinate={shown} />
          </MapView>
        ) : (
          <Text style={[s.utxc, s.fSize(13), s.color(palette.muted)]}>暂未标记门店位置</Text>
        )}
      </View>
      {onChange && <Pill plain label="在地图上选择" onPress={pick} style={s.mt(10)} />}
    </View>
  );
}
