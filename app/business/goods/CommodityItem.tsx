import { memo, useState } from 'react';
import { View } from 'react-native';
import type { OfferedProduct } from '../../api/records/products';
import { aligned, money } from '../../components/screen/figures';
import { Surface } from '../../components/screen/Surface';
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
import { CardBuying } from './CardBuying';
import { ComparisonPrice } from './ComparisonPrice';
import { canCompare, cardPrice, countText, hidesStock, stockTexts, tagsOf } from './card';
import { Framed } from './Framed';
import { GoodsPrice } from './GoodsPrice';
import { glanceAt } from './glance';
import { ModelName } from './ModelName';
import { isUnpriced } from './offers';
import { compared } from './profit';

const fine = [s.fSize(11), s.lh(16), s.color(palette.muted)];
/** Keeps its place while it is empty. */
const line = [fine, aligned, s.minh(16)];

/** What the counts of the two tabs are about. */
const meanings: Record<string, string> = {
  oftenPurchase: '您在门户购买过该商品的次数',
  localHotSale: '该商品在您所在地区的销售台数',
};

const Count = ({ text, meaning }: { text: string; meaning?: string }) => (
  <Button onPress={() => notice(meaning ?? '')} style={[s.udr, s.uac, s.uSelfStart, s.ptb(4)]}>
    <IconSvg type="time" width={12} height={12} newfill={palette.waiting} />
    <Text style={[s.mlr(3), s.fSize(11), s.lh(16), s.color(palette.waiting), aligned]}>{text}</Text>
    <IconSvg type="iconapp_shuoming" width={12} height={12} />
  </Button>
);

interface BuyProps {
  /** It has no price. */
  dimmed: boolean;
  onCart: () => void;
  onBuy: () => void;
}

/** One pill of two halves, as high to the thumb as any other button. */
const Buy = ({ dimmed, onCart, onBuy }: BuyProps) => (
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

interface Props extends OfferedProduct {
  /** The catalogue's tab on which it stands. */
  productType?: string;
  /** Asks once more for what its suppliers have not told. */
  onAskAgain?: (products: OfferedProduct[]) => unknown;
}

/**
 * One product of the catalogue: opens it, compares its price, and buys it on the spot. What suppliers
 * tell later has its place from the start: nothing moves under the thumb.
 */
export const CommodityItem = memo(function CommodityItem(props: Props) {
  const { productType, onAskAgain, ...product } = props;
  const { id, orgId, orgCode, orgName, agentKdvCode, retailPriceL } = product;
  const isAgentOperator = useStoreState(state => state.userModel.isAgentOperator);
  const [opened, setOpened] = useState<'cart' | 'now' | 'compare'>();
  const close = () => setOpened(undefined);
  const open = () => {
    glanceAt(product);
    NavigationService.navigate('GoodsDetail', { productId: id, orgId, orgCode, agentKdvCode });
  };

  const name = product.b2bName || product.productName;
  const price = cardPrice(product);
  const askAgain = product.priceFailed ? () => onAskAgain?.([product]) : undefined;
  const count = countText(product, productType, isAgentOperator);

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
              <Framed key={text} text={text} colour={colour} />
            ))}
          </View>
          <View style={[s.udr, s.uac, s.mt(4), { columnGap: 6 }]}>
            <GoodsPrice value={price} size={20} short onAskAgain={askAgain} />
            {/* It comes later than the other marks, whose row it could break. */}
            <Framed text={product.isShowRebate ? '返利' : ''} colour={palette.waiting} />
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
            <Text style={line}>
              {!isUnpriced(product.price) && `建议零售价: ¥${money(retailPriceL)}`}
            </Text>
          )}
          {!hidesStock(product) && (
            <Text numberOfLines={1} style={line}>
              {stockTexts(product).join('  ')}
            </Text>
          )}
          {count && <Count text={count} meaning={meanings[productType ?? '']} />}
          <View style={[s.udr, s.uac, s.mt(6)]}>
            <Text numberOfLines={1} style={[s.uf1, s.mr(6), fine]}>
              {orgName}
            </Text>
            <Buy
              dimmed={price === null}
              onCart={() => setOpened('cart')}
              onBuy={() => setOpened('now')}
            />
          </View>
        </View>
      </Surface>
      {(opened === 'cart' || opened === 'now') && (
        <CardBuying
          product={product}
          now={opened === 'now'}
          onAskAgain={askAgain}
          onClose={close}
        />
      )}
      {opened === 'compare' && (
        <ComparisonPrice visible type={1} closeMask={close} data={compared(product, price)} />
      )}
    </View>
  );
});
