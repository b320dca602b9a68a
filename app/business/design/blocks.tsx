import type { ComponentType, ReactNode } from 'react';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { Carousel } from '../../components/swiper/Carousel';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { IconSvg } from '../../core/controls/IconSvg';
import { Image } from '../../core/controls/Image';
import { Text } from '../../core/controls/Text';
import { GoodsCardBlock } from './GoodsCardBlock';
import { GoodsSliderBlock } from './GoodsSliderBlock';
import { toNavigation } from './links';
import { firstStyle, getStyles } from './styles';
import type { DesignBlock, Item, Settings } from './types';

export type RenderSwiper = (
  items: Item[],
  block: DesignBlock,
  openLink: typeof toNavigation,
) => ReactNode;

export interface GoodsBlockProps {
  block: DesignBlock;
  settings: Settings;
  /** The products that the dealer may buy, if the block shows products. */
  goods: Item[];
  /** Renders another design inside this one. */
  showDesign: (id: string) => ReactNode;
  render?: RenderSwiper;
}

const row = [s.udr, s.w100];

function TabsBlock({ block, settings, showDesign }: GoodsBlockProps) {
  const { items = [], border } = settings;
  const [chosenIndex, setChosenIndex] = useState(0);
  const tabStyle = getStyles(block, ['tabItemStyle']);
  const designId = items[chosenIndex]?.id;
  return (
    <>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={[getStyles(block, ['tabStyle', 'margin']), { flexGrow: 0 }]}
        accessibilityRole="tablist"
      >
        {items.map(({ id, name }, index) => (
          <Button
            key={index}
            role="tab"
            aria-selected={index === chosenIndex}
            onPress={() => id && setChosenIndex(index)}
            style={[tabStyle, s.uac, s.ujc, s.pt(8), s.minh(40), s.plr(12)]}
          >
            <Text
              style={
                index === chosenIndex
                  ? getStyles(block, ['tabItemActiveStyle'])
                  : {
                      color: firstStyle(tabStyle, 'color'),
                      fontSize: firstStyle(tabStyle, 'fontSize'),
                    }
              }
            >
              {name}
            </Text>
            {index === chosenIndex && border && (
              <View style={[getStyles(block, ['tabBorder']), s.w100]} />
            )}
          </Button>
        ))}
      </ScrollView>
      {!!designId && showDesign(String(designId))}
    </>
  );
}

function SwiperBlock({ block, settings, render }: GoodsBlockProps) {
  const { items = [], interval } = settings;
  if (!items.length) return null;
  if (render) return render(items, block, toNavigation);
  return (
    <Carousel
      autoplay
      infinite
      dots
      autoplayInterval={Number(interval) || 5000}
      style={[getStyles(block, ['img', 'margin']), s.uof]}
    >
      {items.map(({ src, url }, index) => (
        <Button key={index} accessibilityLabel="海报" onPress={() => toNavigation(url)}>
          <Image
            source={{ uri: src }}
            resizeMode="stretch"
            style={[getStyles(block, ['img']), s.w100]}
          />
        </Button>
      ))}
    </Carousel>
  );
}

const ImageBlock = ({ block, settings: { src, height = 0, url } }: GoodsBlockProps) => (
  <Button
    accessibilityLabel="图片"
    onPress={() => toNavigation(url)}
    style={getStyles(block, ['margin', 'img'])}
  >
    <Image source={{ uri: src }} resizeMode="stretch" style={[s.w100, s.h(height)]} />
  </Button>
);

function HotZoneBlock({ block, settings }: GoodsBlockProps) {
  const { src, height = 0, coordinates = [] } = settings;
  const frame = getStyles(block, ['margin', 'img']);
  const radius = firstStyle(frame, 'borderRadius');
  return (
    <View style={frame}>
      <Image
        source={{ uri: src }}
        resizeMode="stretch"
        style={[s.w100, s.h(height), typeof radius === 'number' && s.radiusA(radius)]}
      />
      {coordinates.map(
        (zone, index) =>
          zone && (
            <Button
              key={index}
              accessibilityLabel={`图片区域${index + 1}`}
              onPress={() => toNavigation(zone.url)}
              style={[
                s.upa,
                s.left(zone.x ?? 0),
                s.top(zone.y ?? 0),
                s.w(zone.width ?? 0),
                s.h(zone.height ?? 0),
              ]}
            />
          ),
      )}
    </View>
  );
}

const TitleBlock = ({ block, settings: { title, url, moreSwitch = true } }: GoodsBlockProps) => (
  <Button
    onPress={() => toNavigation(url)}
    style={[getStyles(block, ['title', 'margin']), s.udr, s.uac, s.ujb, s.plr_(12), s.minh(36)]}
  >
    <Text
      numberOfLines={1}
      style={[s.fSize(16), s.fWeight('600'), getStyles(block, ['title']), s.wRatio(80)]}
    >
      {title}
    </Text>
    {moreSwitch && (
      <View style={[s.udr, s.uac]}>
        <Text style={[s.fSize(12), s.color('#AAAAAA')]}>更多</Text>
        <IconSvg
          type="iconjinru"
          width={s.w(16).width as number}
          height={s.w(16).width as number}
        />
      </View>
    )}
  </Button>
);

const alignments: Record<string, object> = { center: s.uac, left: s.uas };

function TextBlock({ block, settings: { title, url } }: GoodsBlockProps) {
  const styles = getStyles(block, ['title', 'margin']);
  const textAlign = firstStyle(styles, 'textAlign');
  return (
    <Button onPress={() => toNavigation(url)} style={[s.w100, s.uac, s.ujc, s.plr(8)]}>
      <View style={[styles, s.w100, alignments[textAlign ?? ''] ?? s.uae]}>
        <Text
          style={{
            fontSize: firstStyle(styles, 'fontSize'),
            color: firstStyle(styles, 'color'),
            lineHeight: firstStyle(styles, 'lineHeight'),
            textAlign,
          }}
        >
          {title}
        </Text>
      </View>
    </Button>
  );
}

function NavigationBarBlock({ block, settings: { items = [], lateralSwitch } }: GoodsBlockProps) {
  const styles = getStyles(block, ['title', 'margin']);
  const textStyle = {
    color: firstStyle(styles, 'color'),
    fontSize: firstStyle(styles, 'fontSize'),
    lineHeight: firstStyle(styles, 'lineHeight'),
  };
  return (
    <View style={[styles, row, s.ptb_(8)]}>
      <ScrollView horizontal showsHorizontalScrollIndicator={false}>
        {items.map(({ src, text: label, url }, index) => (
          <Button
            key={index}
            onPress={() => toNavigation(url)}
            style={[
              getStyles(block, ['margin']),
              lateralSwitch ? s.udr : s.udc,
              s.w_(100),
              s.ptb_(6),
              s.uac,
              s.ujc,
            ]}
          >
            <Image
              source={{ uri: src }}
              resizeMode="cover"
              style={[s.w(40), s.h(40), s.ml(4), s.radiusA(20)]}
            />
            <Text numberOfLines={1} style={[{ flexShrink: 1 }, textStyle]}>
              {label}
            </Text>
          </Button>
        ))}
      </ScrollView>
    </View>
  );
}

export const blocks: Record<string, ComponentType<GoodsBlockProps>> = {
  tabs: TabsBlock,
  swiper: SwiperBlock,
  image: ImageBlock,
  thermalZone: HotZoneBlock,
  title: TitleBlock,
  text: TextBlock,
  navigationBar: NavigationBarBlock,
  goodsCard: GoodsCardBlock,
  goodsSlider: GoodsSliderBlock,
};
