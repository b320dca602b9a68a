/*
 * Draws a product card with image, tags, stocks, price and a cart button. The parent supplies the
 * product's fields and the favourite state, and it handles presses on the star. Pressing the card
 * or its name stores the product as a preview and opens the details page; the cart button adds one
 * piece without leaving the grid.
 */
import { View } from 'react-native';
import type { OfferedProduct } from '../api/records/products';
import { addToCart } from '../business/goods/buying';
import { knownStocks, purchaseTags } from '../business/goods/card';
import { fromCatalogue, isFromAgent } from '../business/goods/pricesAndStock';
import { setProductPreview } from '../business/goods/productPreview';
import { badgesOf } from '../components/screen/badges';
import { BadgeTag } from '../components/screen/ProductRow';
import { phrase } from '../components/screen/phrases';
import { Surface } from '../components/screen/Surface';
import { Tag } from '../components/screen/Tag';
import { AtomicStyles as s } from '../core/AtomicStyles';
import { Button } from '../core/controls/Button';
import { IconSvg } from '../core/controls/IconSvg';
import { Image } from '../core/controls/Image';
import { Text } from '../core/controls/Text';
import { HostConfig } from '../core/HostConfig';
import { ActivityIndicator } from '../core/kit';
import { NavigationService } from '../core/NavigationService';
import { palette } from '../core/palette';

/**
 * Product fields and card settings arrive as one flat set of props. `GoodsItem` separates the
 * settings before it hands the product on.
 */
interface Props extends OfferedProduct {
  /** "Y" if the product is a favourite. */
  often?: string;
  /** The stock that the maker's branches share. */
  sharedInv?: number | string;
  /** Hides the star. */
  xing?: boolean;
  /** Called when the star is pressed. The card doesn't change `often` itself. */
  onPressStart?: () => void;
}

const blue = '#3491FA';

/** Unlike other cards, this one always shows an agent's shared stock. */
function stockTexts(product: Props): string[] {
  // Agent products read `invQty` and `wmrInvQty`, others `inventory` and `sharedInv`, so the two
  // kinds never mix their stocks. For an agent, the flag "Y" changes only the label of the first
  // stock.
  const { inventory, sharedInv, invQty, wmrInvQty, agentShareFlag } = product;
  return isFromAgent(product)
    ? knownStocks([
        [agentShareFlag === 'Y' ? '自有仓' : '库存', invQty],
        ['共享仓', wmrInvQty],
      ])
    : knownStocks([
        ['澜岳', inventory],
        ['共享', sharedInv || undefined],
      ]);
}

/**
 * Has three outcomes: a spinner beside the currency sign, a price, or a muted text that there is
 * none. The first two share `priceStyle`, so the sign looks the same before and after loading.
 */
function Cost({ loadPrice, price, ...product }: Props) {
  const priceStyle = [s.fSize(15), s.fWeight('500'), s.color(palette.alert)];
  // Comes before the price check; otherwise an agent's product would claim to have no price while
  // the price is still being loaded.
  if (!loadPrice) {
    return (
      <View style={[s.uf1, s.udr, s.uac]}>
        <Text style={priceStyle}>￥</Text>
        <ActivityIndicator size="small" />
      </View>
    );
  }
  // For agents, a price of 0, "0", an empty text, null or undefined all count as no price, since
  // `Number` gives 0 or NaN. Other products skip this test and show the fallback text only if
  // `phrase` returns something falsy. The cast is needed because `price` and `loadPrice` were
  // taken out of `product`.
  const hasNoPrice = isFromAgent(product as Props) && !Number(price);
  return (
    <Text
      numberOfLines={1}
      style={[s.uf1, hasNoPrice ? [s.fSize(13), s.color(palette.muted)] : priceStyle]}
    >
      {(!hasNoPrice && phrase`￥${price}`) || '暂无价格'}
    </Text>
  );
}

/**
 * A product in a grid of two columns.
 * @deprecated Use `CommodityItem`.
 */
export function GoodsItem(props: Props) {
  // Removes the star's props, so neither the preview nor the cart receives them as part of the
  // product.
  const { onPressStart, xing, often, ...product } = props;
  const { id, orgId, orgCode, orgName, agentKdvCode, b2bName } = product;
  // Shared by the card and the inner button around the name, so both lead to the same place.
  function open() {
    // Set before navigating, so that the preview is already there when the next page first
    // renders.
    setProductPreview(product);
    NavigationService.navigate('GoodsDetail', { productId: id, orgId, orgCode, agentKdvCode });
  }
  return (
    <Surface
      onPress={open}
      style={[s.wRatio(49), s.pa(10), s.mb(8), s.radiusA(10), s.bgColor('#fff')]}
    >
      <View style={s.udr}>
        <Tag text={orgName ?? ''} colour={palette.muted} />
      </View>
      <Image
        source={{ uri: HostConfig.splicingImageUrl({ productId: id }) }}
        resizeMode="contain"
        style={[s.w100, s.h(161)]}
      />
      <View style={[s.udr, s.uac, s.h(24), { gap: 4 }]}>
        {purchaseTags(product).map(([text, colour]) => (
          <Tag key={text} text={text} colour={colour} />
        ))}
        <View style={s.uf1} />
        {!xing && (
          <Button
            accessibilityLabel={often === 'Y' ? '取消收藏' : '收藏'}
            onPress={onPressStart}
            style={[s.w(40), s.h(40), s.mr(-10), s.uac, s.ujc]}
          >
            <IconSvg
              type="new_no_collet_icon"
              width={20}
              height={20}
              newfill={often === 'Y' ? '#E8303A' : undefined}
            />
          </Button>
        )}
      </View>
      <View style={[s.udr, s.uWrap, { gap: 4 }]}>
        {stockTexts(product).map(text => (
          <Tag key={text} text={text} colour={blue} />
        ))}
      </View>
      <Button onPress={open} style={[s.udr, s.uac, s.mt(4)]}>
        {badgesOf(product.productLabel, ['免运费']).map(badge => (
          <BadgeTag key={badge} badge={badge} />
        ))}
        <Text numberOfLines={1} style={[s.uf1, s.fSize(14), s.lh(20), s.color(palette.ink)]}>
          {b2bName}
        </Text>
      </Button>
      <Text numberOfLines={1} style={[s.fSize(12), s.lh(17), s.color(palette.faint)]}>
        {product.importInfo}
      </Text>
      <View style={[s.udr, s.uac, s.mt(4)]}>
        <Cost {...product} />
        <Button
          onPress={() => addToCart(fromCatalogue(product), 1)}
          style={[s.h(40), s.mtb(-4), s.ujc]}
        >
          <View style={[s.h(28), s.plr(8), s.radiusA(14), s.ujc, s.bgColor(palette.accent)]}>
            <Text style={[s.fSize(11), s.color('#fff')]}>加入购物车</Text>
          </View>
        </Button>
      </View>
    </Surface>
  );
}
