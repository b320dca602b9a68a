import { ScrollView, type StyleProp, type ViewStyle } from 'react-native';
import type { MallShopAccount } from '../../api';
import { Highlight } from '../../components/screen/Highlight';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';
import { shopsLike } from './shops';

interface Props {
  dataSource: MallShopAccount[];
  search: string;
  isShow: boolean;
  onChange: (shop: MallShopAccount) => void;
  style?: StyleProp<ViewStyle>;
}

/** The shops that match the typed text. */
export function ShopStoreList({ dataSource, search, isShow, onChange, style }: Props) {
  const shops = isShow ? shopsLike(dataSource, search) : [];
  if (!shops.length) return null;
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      style={[
        s.maxh(163),
        s.radiusA(8),
        s.bgColor('#fff'),
        { boxShadow: '0 4px 16px rgba(0, 0, 0, .12)' },
        style,
      ]}
    >
      {shops.map(shop => (
        <Button key={shop.id} onPress={() => onChange(shop)} style={[s.plr(12), s.ptb(8)]}>
          <Text numberOfLines={1} style={[s.fSize(14), s.lh(20), s.color(palette.ink)]}>
            {shop.name}
          </Text>
          <Text numberOfLines={1} style={[s.fSize(12), s.lh(18), s.color(palette.muted)]}>
            <Highlight text={shop.outerId} searchText={search} />
          </Text>
        </Button>
      ))}
    </ScrollView>
  );
}
