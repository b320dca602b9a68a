import { type StyleProp, View, type ViewStyle } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Image } from '../../core/controls/Image';
import { Text } from '../../core/controls/Text';
import { NavigationService } from '../../core/NavigationService';
import { palette } from '../../core/palette';
import { itemTarget } from './links';
import { getStyles } from './styles';
import type { DesignBlock, Item, Settings } from './types';

export function openItem(item: Item) {
  const target = itemTarget(item);
  if (target) NavigationService.navigate(target.route, target.params);
}

const Picture = ({ item, style }: { item: Item; style: StyleProp<ViewStyle> }) => (
  <Image
    source={{ uri: item.src }}
    errSource={item.defaultImg ? { uri: item.defaultImg } : undefined}
    accessibilityLabel="商品图片"
    resizeMode="stretch"
    style={style as object}
  />
);

const Texts = ({ item }: { item: Item }) => (
  <>
    <Text numberOfLines={1} style={[s.fSize(15), s.lh(22), s.fWeight('500'), s.color(palette.ink)]}>
      {item.title}
    </Text>
    <Text numberOfLines={1} style={[s.fSize(12), s.lh(18), s.color(palette.muted)]}>
      {item.desc}
    </Text>
  </>
);

/** Shows "--" if the design has no price. */
const Price = ({ price = 0 }: Item) => (
  <Text style={[s.fSize(16), s.lh(26), s.fWeight('600'), s.color(palette.alert)]}>
    {price > 0 ? `￥${price}` : '￥--'}
  </Text>
);

const BuyButton = ({ item, wide }: { item: Item; wide?: boolean }) => (
  <Button
    onPress={() => openItem(item)}
    style={[
      s.uSelfStart,
      s.ptb(4),
      s.minh(32),
      s.ujc,
      s.uac,
      s.radiusA(16),
      s.bgColor(palette.accent),
      wide ? s.w(120) : s.plr(16),
    ]}
  >
    <Text style={[s.fSize(13), s.color('#fff')]}>立即购买</Text>
  </Button>
);

interface CardProps {
  item: Item;
  buyButton?: boolean;
}

const Full = ({ item, buyButton }: CardProps) => (
  <View style={[s.w100, s.h(240), s.bgColor('#fff')]}>
    <Picture item={item} style={[s.w100, s.h(160)]} />
    <View style={[s.udr, s.ujb, s.ptb(12), s.pl(8), s.pr(12)]}>
      <View style={s.wRatio(60)}>
        <Texts item={item} />
      </View>
      <View style={s.uae}>
        <Price {...item} />
        {buyButton && <BuyButton item={item} />}
      </View>
    </View>
  </View>
);

const Half = ({ item, buyButton }: CardProps) => (
  <View style={[s.wRatio(50), s.h(buyButton ? 330 : 290), s.pa(8)]}>
    <View style={[s.uf1, s.radiusA(8), s.uof, s.bgColor('#fff')]}>
      <Picture item={item} style={[s.w100, s.h(160)]} />
      <View style={[s.ptb(12), s.plr(8)]}>
        <Texts item={item} />
        <Price {...item} />
        {buyButton && <BuyButton item={item} />}
      </View>
    </View>
  </View>
);

const pictureBeside =
  (pictureFirst: boolean) =>
  ({ item, buyButton }: CardProps) => (
    <View style={[pictureFirst ? s.udr : s.udrr, s.w100, s.h(240), s.mb(8), s.bgColor('#fff')]}>
      <Picture item={item} style={[s.wRatio(50), s.h100]} />
      <View style={[s.wRatio(50), s.ujc, s.plr(12)]}>
        <Texts item={item} />
        <Price {...item} />
        {buyButton && <BuyButton item={item} wide />}
      </View>
    </View>
  );

const layouts: Record<string, typeof Full> = { full: Full, half: Half, fulll: pictureBeside(true) };
const defaultLayout = pictureBeside(false);

interface Props {
  block: DesignBlock;
  settings: Settings;
  goods: Item[];
}

/** Products as cards, in one of the layouts that designers can choose. */
export function GoodsCardBlock({ block, settings: { type = '', buyButton }, goods }: Props) {
  const Card = layouts[type] ?? defaultLayout;
  return (
    <View style={[getStyles(block, ['margin']), s.udr, s.uWrap]}>
      {goods.map((item, index) => (
        <Card key={index} item={item} buyButton={buyButton} />
      ))}
    </View>
  );
}
