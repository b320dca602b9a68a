import type { Store } from '../../../api/records/stores';
import {
  askPage,
  Card,
  distanceText,
  Facts,
  IconSvg,
  Link,
  Marker,
  positionOf,
  ShownError,
} from '../../../ComponentLibrary';
import type { Place } from '../../../core/geocoding';
import { PlaceMap } from '../UserPlaceCard';
import { distanceTo } from './record';

interface Props {
  shop?: Store;
  userPlace?: Place;
  showsMap?: boolean;
  /** Lets the user choose the store. Only used for trainings, which don't name one. */
  onPick?: (shop: Store) => void;
}

const storeIcon = () => <IconSvg type="iconmendian" width={30} height={30} newfill="#F26522" />;

export function VisitedStoreCard({ shop, userPlace, showsMap, onPick }: Props) {
  const storePosition = shop && positionOf(shop);
  async function pick() {
    if (!userPlace) throw new ShownError('暂未获取到位置信息，请稍后重试');
    const params = { address: userPlace, shopId: shop?.shopId };
    const store = await askPage<Store>('NearbyStorePicker', params, 'reload');
    if (store) onPick?.(store);
  }
  return (
    <Card
      title={shop?.shopFullName ?? '请选择打卡门店'}
      right={onPick && <Link inline label="选择门店" onPress={pick} />}
    >
      {shop && (
        <Facts
          small
          rows={[
            ['门店地址：', shop.shAddress],
            ['距离：', distanceText(distanceTo(shop, userPlace))],
          ]}
        />
      )}
      {showsMap && userPlace && (
        <PlaceMap position={userPlace} destination={storePosition}>
          {storePosition && (
            <Marker coordinate={storePosition} title={shop.shopFullName} icon={storeIcon} />
          )}
        </PlaceMap>
      )}
    </Card>
  );
}
