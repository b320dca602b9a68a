import { ScrollView, View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Image } from '../../core/controls/Image';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';
import { openItem } from './GoodsCardBlock';
import { toNavigation } from './links';
import { getStyles } from './styles';
import type { DesignBlock, Settings } from './types';

interface Props {
  block: DesignBlock;
  settings: Settings;
}

const lineText = [s.fSize(12), s.lh(18), s.color(palette.ink)];

/** A row of products that scrolls sideways, with a link to more. */
export function GoodsSliderBlock({ block, settings: { items = [], url, moreImg } }: Props) {
  return (
    <View style={[getStyles(block, ['margin']), s.plr_(8)]}>
      <ScrollView horizontal showsHorizontalScrollIndicator={false}>
        {items.map((item, index) => (
          <Button key={index} onPress={() => openItem(item)} style={[s.w(120), s.mr(8)]}>
            <Image
              source={{ uri: item.src }}
              accessibilityLabel="商品图片"
              resizeMode="cover"
              style={[s.w(120), s.h(140), s.radiusA(6)]}
            />
            <Text numberOfLines={1} style={[lineText, s.mt(6)]}>
              {item.title ?? ''}
            </Text>
            <Text numberOfLines={1} style={[lineText, s.color(palette.muted)]}>
              {item.desc ?? ''}
            </Text>
            {(item.price ?? 0) > 0 && (
              <Text style={[s.fSize(14), s.lh(22), s.fWeight('600'), s.color(palette.alert)]}>
                ¥{item.price}
              </Text>
            )}
          </Button>
        ))}
        {items.length > 0 && (
          <Button
            onPress={() => toNavigation(url)}
            style={[s.w(120), s.h(140), s.radiusA(6), s.uac, s.ujc, s.bgColor('#fff')]}
          >
            {!!moreImg && (
              <Image source={{ uri: moreImg }} resizeMode="contain" style={[s.w(70), s.h(70)]} />
            )}
            <Text style={[s.mt(6), s.fSize(12), s.color(palette.body)]}>查看更多</Text>
          </Button>
        )}
      </ScrollView>
    </View>
  );
}
