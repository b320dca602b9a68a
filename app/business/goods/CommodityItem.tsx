/*
 * Draws a catalogue product as a card and holds which of its popups is open. The props are split
 * into the product and two settings of the list; price, name, retry and count are derived from
 * them on each render, so nothing has to be kept in step when prices or stocks arrive later. A tap
 * on the card stores a preview and navigates to the details, while the buttons only set `opened`,
 * which decides whether the buying sheet or the price comparison is mounted.
 */
import { memo, useState } from 'react';
import { View } from 'react-native';
import type { OfferedProduct } from '../../api/records/products';
import { money, tabularDigits } from '../../components/screen/figures';
import { Surface } from '../../components/screen/Surface';
import { Tag } from '../../components/screen/Tag';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { IconSvg } from '../../core/controls/IconSvg';
import { Image } from '../../core/controls/Image';
import { Text } from '../../core/controls/Text';
import { HostConfig } from '../../core/HostConfig';
import { NavigationService } from '../../core/NavigationService';
import { palette } from '../../core/palette';
import { notice } from '../../core/popups/dialogs';
import { useStoreState } from '../../core/store';
import { CardBuySheet } from './CardBuySheet';
import { ComparisonPrice } from './ComparisonPrice';
import { canCompare, cardPrice, countText, hidesStock, stockTexts, tagsOf } from './card';
import { GoodsPrice } from './GoodsPrice';
import { ModelName } from './ModelName';
import { isUnpriced } from './pricesAndStock';
import { setProductPreview } from './productPreview';
import { priceComparison } from './profit';

/**
 * The line height of 16 equals the minimum height of infoLine below. Change both together, or a
 * line will grow when its text arrives.
 */
const smallPrint = [s.fSize(11), s.lh(16), s.color(palette.muted)];
/** Keeps its height while it is empty. */
const infoLine = [smallPrint, tabularDigits, s.minh(16)];

/** Explains the counts on two of the catalogue's tabs. */
const countMeanings: Record<string, string> = {
  oftenPurchase: '您在门户购买过该商品的次数',
  localHotSale: '该商品在您所在地区的销售台数',
};

/**
 * Self-aligned to the start, so that only the count itself can be tapped and not the rest of the
 * row, where a tap opens the product.
 */
const Count = ({ text, meaning }: { text: string; meaning?: string }) => (
  <Button onPress={() => notice(meaning ?? '')} style={[s.udr, s.uac, s.uSelfStart, s.ptb(4)]}>
    <IconSvg type="time" width={12} height={12} newfill={palette.waiting} />
    <Text style={[s.mlr(3), s.fSize(11), s.lh(16), s.color(palette.waiting), tabularDigits]}>
      {text}
    </Text>
    <IconSvg type="iconapp_shuoming" width={12} height={12} />
  </Button>
);

interface BuyProps {
  /** The product has no price. */
  dimmed: boolean;
  /**
   * Stays available while the buttons are dimmed: a product without a price can still be put into
   * the cart.
   */
  onCart: () => void;
  /**
   * Not called while dimmed, because the button is disabled then.
   */
  onBuy: () => void;
}

/** Two buttons in one shape, each as easy to hit as any other button. */
const BuyButtons = ({ dimmed, onCart, onBuy }: BuyProps) => (
  <View style={[s.udr, s.mtb(-4)]}>
    <Button accessibilityLabel="加入购物车" onPress={onCart} style={[s.h(40), s.ujc]}>
      <View
        style={[
          s.w(38),
          s.h(30),
          s.radiusTL(15),
          s.radiusBL(15),
          s.uac,
          s.ujc,
          s.bgColor('#E0F5F4'),
        ]}
      >
        <IconSvg type="add_to_cart_new" width={18} height={18} />
      </View>
    </Button>
    <Button disabled={dimmed} onPress={onBuy} style={[s.h(40), s.ujc]}>
      <View
        style={[
          s.w(50),
          s.h(30),
          s.radiusTR(15),
          s.radiusBR(15),
          s.uac,
          s.ujc,
          s.bgColor(palette.accent),
        ]}
      >
        <Text style={[s.fSize(13), s.fWeight('500'), s.color('#fff'), dimmed && s.opacity(0.5)]}>
          购买
        </Text>
      </View>
    </Button>
  </View>
);

/**
 * The product's fields are props of their own rather than one object, so memo compares them one by
 * one. A list that passes equal values doesn't redraw the card, provided that onRetry also keeps
 * its identity.
 */
interface Props extends OfferedProduct {
  /** The catalogue's tab that shows the card. */
  productType?: string;
  /** Loads prices and stocks again that suppliers haven't sent. */
  onRetry?: (products: OfferedProduct[]) => unknown;
}

/**
 * One product of the catalogue: opens it, compares its price, or buys it directly. There is space
 * from the start for what suppliers answer later, so that nothing moves under the user's thumb.
 */
export const CommodityItem = memo(function CommodityItem(props: Props) {
  // Takes the list's two settings out, so that the preview, the retry and the popups get the
  // product alone. The rest is a new object on each render, so don't use it as a dependency or
  // compare it by identity.
  const { productType, onRetry, ...product } = props;
  const { id, orgId, orgCode, orgName, agentKdvCode, retailPriceL } = product;
  const isAgentOperator = useStoreState(state => state.userModel.isAgentOperator);
  // One value for all popups, so that two can't be open at once. 'cart' and 'now' share a sheet
  // and differ only in its atOnce; undefined means that none is open.
  const [opened, setOpened] = useState<'cart' | 'now' | 'compare'>();
  const close = () => setOpened(undefined);
  // The preview is stored before navigating, so that it is already there when the details open.
  // Both the card and the model's name call this, since the name is a button of its own inside the
  // card.
  const open = () => {
    setProductPreview(product);
    NavigationService.navigate('GoodsDetail', { productId: id, orgId, orgCode, agentKdvCode });
  };

  const name = product.b2bName || product.productName;
  // Undefined while the price is loading, null if there is none. The difference matters below:
  // only null dims the buying button, so it can be pressed while the price is still on its way.
  const price = cardPrice(product);
  // Its presence is itself a signal: with an undefined price, GoodsPrice shows a spinner if there
  // is no retry, and "¥--" with a retry button if there is one. So it must stay undefined until
  // loading has failed. It asks for this product only, as a list of one.
  const retry = product.priceFailed ? () => onRetry?.([product]) : undefined;
  const count = countText(product, productType, isAgentOperator);

  // The popups are siblings of the Surface, not children, so they lie outside the area that opens
  // the product. They are mounted only while open, so each opening starts with fresh state. The
  // comparison button is 40 high with margins of -7, which leaves 26 in the row: exactly the
  // height of GoodsPrice at size 20 (20 + 6). It can therefore appear without making the row
  // taller.
  return (
    <View>
      <Surface
        onPress={open}
        style={[s.udr, s.mlr(12), s.mt(10), s.pa(10), s.radiusA(10), s.bgColor('#fff')]}
      >
        <Image
          source={{
            uri: HostConfig.splicingImageUrl({ productId: product.productCode, size: '650-650' }),
          }}
          resizeMode="contain"
          style={[s.w(116), s.h(116), s.mr(10), s.radiusA(8), s.bgColor(palette.panel)]}
        />
        <View style={s.uf1}>
          <ModelName name={name} productLabel={product.productLabel} onPress={open} />
          {!!product.importInfo && (
            <Text
              numberOfLines={1}
              style={[s.mt(2), s.fSize(12), s.lh(17), s.color(palette.muted)]}
            >
              {product.importInfo}
            </Text>
          )}
          <View style={[s.udr, s.uWrap, s.mt(4), { gap: 4 }]}>
            {tagsOf(product).map(([text, colour]) => (
              <Tag key={text} text={text} colour={colour} />
            ))}
          </View>
          <View style={[s.udr, s.uac, s.mt(4), { columnGap: 6 }]}>
            <GoodsPrice value={price} size={20} hidesZeroCents onRetry={retry} />
            {/* Loaded later than the other tags, whose row it could wrap. */}
            <Tag text={product.isShowRebate ? '返利' : ''} colour={palette.waiting} />
            <View style={s.uf1} />
            {canCompare(product) && (
              <Button
                onPress={() => setOpened('compare')}
                style={[s.udr, s.uac, s.h(40), s.pl(12), s.mtb(-7)]}
              >
                <IconSvg
                  type="comparison_price_icon"
                  width={13}
                  height={13}
                  newfill={palette.accent}
                />
                <Text style={[s.ml(2), s.fSize(12), s.color(palette.accent)]}>比价</Text>
              </Button>
            )}
          </View>
          {!!retailPriceL && (
            <Text style={infoLine}>
              {!isUnpriced(product.price) && `建议零售价: ¥${money(retailPriceL)}`}
            </Text>
          )}
          {!hidesStock(product) && (
            <Text numberOfLines={1} style={infoLine}>
              {stockTexts(product).join('  ')}
            </Text>
          )}
          {count && <Count text={count} meaning={countMeanings[productType ?? '']} />}
          <View style={[s.udr, s.uac, s.mt(6)]}>
            <Text numberOfLines={1} style={[s.uf1, s.mr(6), smallPrint]}>
              {orgName}
            </Text>
            <BuyButtons
              dimmed={price === null}
              onCart={() => setOpened('cart')}
              onBuy={() => setOpened('now')}
            />
          </View>
        </View>
      </Surface>
      {(opened === 'cart' || opened === 'now') && (
        <CardBuySheet product={product} atOnce={opened === 'now'} onRetry={retry} onClose={close} />
      )}
      {opened === 'compare' && (
        <ComparisonPrice
          visible
          type={1}
          closeMask={close}
          data={priceComparison(product, price)}
        />
      )}
    </View>
  );
});
