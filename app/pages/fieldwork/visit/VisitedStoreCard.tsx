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
import type { Place } from '../../../core/place';
import { Spot } from '../Whereabouts';
import { awayFrom } from './record';

interface Props {
  shop?: Store;
  here?: Place;
  /** Shows the way. */
  map?: boolean;
  /** Lets the user choose another store: the one in which a training took place. */
  onPick?: (shop: Store) => void;
}

const front = () => <IconSvg type="iconmendian" width={30} height={30} newfill="#F26522" />;

/** The store that is visited, and how far away it is. */
export function VisitedStoreCard({ shop, here, map, onPick }: Props) {
  const there = shop && positionOf(shop);
  async function pick() {
    if (!here) throw new ShownError('暂未获取到位置信息，请稍后重试');
    const asked = { address: here, shopId: shop?.shopId };
    const picked = await askPage<Store>('NearbyStorePicker', asked, 'reload');
    if (picked) onPick?.(picked);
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
            ['距离：', distanceText(awayFrom(shop, here))],
          ]}
        />
      )}
      {map && here && (
        <Spot at={here} to={there}>
          {there && <Marker coordinate={there} title={shop.shopFullName} icon={front} />}
        </Spot>
      )}
    </Card>
  );
}
