import type { ReactNode } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Image } from '../../core/controls/Image';
import { Text } from '../../core/controls/Text';
import { HostConfig } from '../../core/HostConfig';
import { palette } from '../../core/palette';
import { type GoodsBadge, sortedBadges } from './badges';
import { copyText } from './copyText';
import { tabularDigits } from './figures';
import { Price } from './Price';
import { joined, phrase } from './phrases';
import { Surface } from './Surface';

type Picture = Parameters<typeof HostConfig.splicingImageUrl>[0];

export interface ProductRowProps {
  /** An address, or the data by which the catalogue finds the picture. */
  picture: string | Picture;
  /** The model; a long press copies it. */
  name: string;
  /** Over the picture, for instance why the product is unavailable. */
  overlay?: ReactNode;
  /** In any order. Falsy ones are skipped: `line.freeDelivery && '免运费'`. */
  badges?: Parameters<typeof sortedBadges>[0];
  /** For instance brand, colour and volume. Missing ones are skipped. */
  specs?: (string | number | false | null | undefined)[];
  price?: unknown;
  /** Before the price, for instance "实付". Also used instead of a price. */
  priceName?: string;
  /** The former price, struck through. */
  listPrice?: unknown;
  quantity?: string | number;
  /** Shown as "已出库(3)". */
  counts?: [label: string, count: unknown][];
  showsZeros?: boolean;
  /** At the end of the price line. Default: the quantity. */
  right?: ReactNode;
  onPress?: () => unknown;
  tick?: ReactNode;
  /** Small print below the row. Missing ones are skipped. */
  notes?: ProductRowProps['specs'];
  /** Beside the notes, for instance a button. */
  action?: ReactNode;
  /** Below the row, over its whole width. */
  children?: ReactNode;
}

const badgeColours: Record<GoodsBadge, [ground: string, text: string]> = {
  免运费: ['#FFECE8', palette.alert],
  翎澈: ['#3D3222', '#F3D9A4'],
  专供: ['#E8F3FF', '#1677FF'],
};

export const BadgeTag = ({ badge }: { badge: GoodsBadge }) => {
  const [ground, colour] = badgeColours[badge];
  return (
    <View style={[s.h(16), s.plr(4), s.mr(4), s.radiusA(3), s.ujc, s.bgColor(ground)]}>
      <Text style={[s.fSize(10), s.lh(14), s.color(colour)]}>{badge}</Text>
    </View>
  );
};

/** A product in an order, a cart or a list. */
export function ProductRow(props: ProductRowProps) {
  const { picture, name, badges = [], specs = [], price, priceName, listPrice, quantity } = props;
  const { counts = [], right = phrase`x${quantity}` } = props;
  const { showsZeros, onPress, tick, overlay, notes = [], action, children } = props;
  const uri = typeof picture === 'string' ? picture : HostConfig.splicingImageUrl(picture);
  const shownCounts = counts.filter(([, count]) => showsZeros || Number(count));
  const image = (
    <View style={[s.mr(10), s.radiusA(6), s.uof]}>
      <Image
        source={{ uri }}
        resizeMode="contain"
        style={[s.w(76), s.h(76), s.bgColor(palette.panel)]}
      />
      {overlay}
    </View>
  );
  return (
    <View style={s.ptb(8)}>
      <View style={[s.udr, s.uac]}>
        {tick}
        <Surface
          activeOpacity={onPress ? 0.9 : 1}
          onPress={onPress}
          onLongPress={() => copyText(name, '型号已复制')}
          style={[s.uf1, s.udr]}
        >
          {onPress ? (
            <Button accessibilityLabel={name} onPress={onPress}>
              {image}
            </Button>
          ) : (
            image
          )}
          <View style={[s.uf1, s.minh(76), s.ujb]}>
            <View>
              <View style={[s.udr, s.uac, s.uWrap]}>
                {sortedBadges(badges).map(badge => (
                  <BadgeTag key={badge} badge={badge} />
                ))}
                <Text
                  numberOfLines={1}
                  // Users look for the model, so it may take a line of its own.
                  style={[
                    { maxWidth: '100%' },
                    s.fSize(14),
                    s.lh(20),
                    s.fWeight('500'),
                    s.color(palette.ink),
                  ]}
                >
                  {name}
                </Text>
              </View>
              <Text
                numberOfLines={1}
                style={[s.mt(2), s.fSize(12), s.lh(17), s.color(palette.muted)]}
              >
                {joined('  ', ...specs)}
              </Text>
            </View>
            {shownCounts.length > 0 && (
              <Text style={[s.mt(2), s.fSize(12), s.lh(17), s.color(palette.body), tabularDigits]}>
                {shownCounts.map(([label, count]) => `${label}(${count || 0})`).join('  ')}
              </Text>
            )}
            <View style={[s.udr, s.uac, s.uWrap, s.mt(2), { columnGap: 6 }]}>
              {!!priceName && <Text style={[s.fSize(12), s.color(palette.body)]}>{priceName}</Text>}
              {price !== undefined && <Price value={price} />}
              {Number(listPrice) > 0 && <Price value={listPrice} size={12} struckThrough />}
              <View style={{ marginLeft: 'auto' }}>
                {typeof right === 'string' ? (
                  <Text style={[s.fSize(13), s.color(palette.body), tabularDigits]}>{right}</Text>
                ) : (
                  right
                )}
              </View>
            </View>
          </View>
        </Surface>
      </View>
      <View style={[s.udr, s.uae]}>
        <View style={s.uf1}>
          {notes.filter(Boolean).map(note => (
            <Text
              key={note || ''}
              style={[s.mt(4), s.fSize(12), s.lh(18), s.color(palette.muted), tabularDigits]}
            >
              {note}
            </Text>
          ))}
        </View>
        {action}
      </View>
      {children}
    </View>
  );
}
