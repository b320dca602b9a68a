import { View } from 'react-native';
import type { Id } from '../../api/records/common';
import type { Store } from '../../api/records/stores';
import {
  Card,
  distanceText,
  Facts,
  ListScreen,
  palette,
  AtomicStyles as s,
  storePage,
  Text,
  useLeave,
  useParams,
} from '../../ComponentLibrary';
import { isOne } from '../../core/CommonUtils';
import type { Position } from '../../platform/location';

export interface Params {
  /** Distances are measured from this position. */
  address: Position;
  /** The store that was chosen before. */
  shopId: Id;
  reload: (shop: Store) => void;
}

function tagsOf({ isSpecialShop, isSinkChannel }: Store) {
  const tags = [isOne(isSpecialShop) && '专卖', isOne(isSinkChannel) && '下沉'].filter(Boolean);
  return tags.length ? tags : ['门店'];
}

export default function NearbyStorePicker() {
  const { address: position, shopId, reload: onPick } = useParams<Params>();
  const leave = useLeave();
  const { longitude, latitude } = position ?? {};
  return (
    <ListScreen<Store>
      title="选择门店"
      search={{ term: 'shopFullName', placeholder: '请输入门店名称' }}
      load={(terms, pageNo) =>
        storePage({ ...terms, longitude, latitude, sortType: '1' }, pageNo, 20)
      }
      row={shop => (
        <Card
          title={shop.shopFullName}
          right={shop.shopId === shopId && '当前已选'}
          rightColour={palette.accent}
          onPress={() => {
            onPick?.(shop);
            leave();
          }}
        >
          <View style={[s.udr, { gap: 4 }]}>
            {tagsOf(shop).map(tag => (
              <Text
                key={`${tag}`}
                style={[s.plr(5), s.fSize(11), s.lh(17), s.color('#00807C'), s.bgColor('#ECF8F8')]}
              >
                {tag}
              </Text>
            ))}
          </View>
          <Facts
            small
            rows={[
              ['电话：', shop.managerTels?.[0], { half: true }],
              // 0 means that the distance is unknown.
              ['距离：', distanceText(shop.distance || ''), { half: true }],
              ['地址：', shop.shAddress],
            ]}
          />
        </Card>
      )}
      keyOf={shop => shop.shopId}
      empty="暂无数据"
    />
  );
}
