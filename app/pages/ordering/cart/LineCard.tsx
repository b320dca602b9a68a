/*
 * Draws one line of the cart, with its goods, stock, policies, price and quantity, and passes what
 * the buyer does to the shared actions. Prices, stock and rebates may arrive after the line
 * itself, so the card keeps room for them or lays them over its lower edge. It is memoised, which
 * works only while unchanged lines and the actions object keep their identity.
 */
import { memo } from 'react';
import { View } from 'react-native';
import type { PricePolicy, ProductRebate } from '../../../api/records/products';
import { purchaseTags, stockTexts } from '../../../business/goods/card';
import { GoodsPrice } from '../../../business/goods/GoodsPrice';
import { ModelName } from '../../../business/goods/ModelName';
import { PolicyStrip } from '../../../business/goods/PolicyStrip';
import { isFromAgent, isUnpriced, rebateText } from '../../../business/goods/pricesAndStock';
import {
  Button,
  Image,
  joined,
  money,
  NavigationService,
  palette,
  StepperNew,
  SwipeRow,
  AtomicStyles as s,
  Tag,
  Text,
  Tick,
  tabularDigits,
  volume,
} from '../../../ComponentLibrary';
import { HostConfig } from '../../../core/HostConfig';
import { addToFavourites } from './actions';
import { cartDiscount, cartPrice, hasPrice } from './lines';
import type { CartRow } from './records';

const smallPrint = [s.fSize(11), s.lh(16), s.color(palette.muted), tabularDigits];

/** Reserves space for a text that is loaded later. */
const placeholder = '\u00a0';

/**
 * The small texts below the name, one per row. Goods from an agent get only colour and volume. A
 * line that isn't offered gets a placeholder above these, which holds the row where an offered
 * line shows its pickup price and discount.
 */
function facts(line: CartRow): string[] {
  const { prices, standardPrice, color, loadVolume, makeUpType } = line;
  const size = [color, volume(loadVolume)];
  if (isFromAgent(line)) return [joined('  ', ...size)];
  if (!line.isOffered) return [placeholder, joined('  ', ...size)];
  // Once prices are loaded they alone count, even if they lack a standard price; the line's own
  // field serves only until then.
  const pickup = prices ? prices.standardPrice : standardPrice;
  const group = prices?.pricingGroupName;
  // The make-up type isn't shown itself. Given by the line or by its prices, it only decides, like
  // the pricing group, whether the second row appears.
  const hasDetails = makeUpType || prices?.makeUpType || group;
  return [
    joined(
      '  ',
      !isUnpriced(pickup) && `提货价:￥${money(pickup)}`,
      `固定折扣:${cartDiscount(line)}%`,
    ),
    ...(hasDetails ? [joined('  ', group, ...size)] : []),
  ];
}

/**
 * Each action takes the line it concerns, so one object can serve all cards. Callbacks made anew
 * for each row would defeat the memo of LineCard.
 */
export interface LineActions {
  tick: (line: CartRow) => void;
  setQuantity: (line: CartRow, quantity: number) => void;
  setPolicy: (line: CartRow, policy?: PricePolicy, index?: number) => void;
  /** Nothing can be ordered until the policy is accepted or refused. */
  choosePolicy: (choice: Promise<void>) => Promise<void>;
  /**
   * Takes a list because the same removal serves all ticked lines at once; a card passes just its
   * own line.
   */
  remove: (lines: CartRow[]) => unknown;
}

interface Props {
  line: CartRow;
  /**
   * Policies for the line's product; if there are none, the strip is left out.
   */
  policies?: PricePolicy[];
  /**
   * Undefined until loaded, or if the product has none; nothing is drawn then.
   */
  rebate?: ProductRebate;
  ticked: boolean;
  /**
   * False disables the tick only; the rest of the card still responds.
   */
  tickable: boolean;
  /** The last line of a group closes the card. */
  isLast: boolean;
  actions: LineActions;
}

/** Renders only when its own content changes. */
export const LineCard = memo(function LineCard(props: Props) {
  const { line, policies, rebate, ticked, tickable, isLast, actions } = props;
  const { productId, orgId, orgCode, agentKdvCode, policy, stocks } = line;
  const name = line.b2bName ?? line.productName;
  // Undefined and 0 differ here. An offered line with an undefined price shows a notice in place
  // of price and stepper, while 0 is shown as a price. A line that isn't offered keeps its stepper
  // either way, and the rebate text counts a missing price as 0.
  const price = cartPrice(line);
  // Opens the details with the seller's codes and the line's policy, so that the page gets the
  // same offer as the cart and not just the product.
  const open = () =>
    NavigationService.navigate('GoodsDetail', { orgId, productId, orgCode, agentKdvCode, policy });

  // The card has no rounded top, because the group's head or another line stands directly above.
  // Only the last line rounds the lower corners and adds the gap of 12 before the next group.
  return (
    <View
      style={[
        s.mlr(12),
        s.uof,
        s.bgColor('#fff'),
        isLast && [s.radiusBL(12), s.radiusBR(12), s.mb(12)],
      ]}
    >
      <SwipeRow
        actions={[
          { label: '加入收藏', colour: '#FF9626', run: () => addToFavourites(line) },
          { label: '删除', colour: '#E8303A', run: () => actions.remove([line]) },
        ]}
      >
        <View style={[s.udr, s.plr(12), s.pt(12), s.pb(22)]}>
          <View style={[s.h(84), s.ujc]}>
            <Tick
              rowName={name}
              on={ticked}
              disabled={!tickable}
              onPress={() => actions.tick(line)}
            />
          </View>
          <Button
            accessibilityLabel={`${name ?? ''}图片`}
            onPress={open}
            style={[s.w(84), s.h(84), s.mr(10)]}
          >
            <Image
              source={{ uri: HostConfig.splicingImageUrl({ productId, size: '650-650' }) }}
              resizeMode="contain"
              style={[s.w(84), s.h(84), s.radiusA(8), s.bgColor(palette.panel)]}
            />
          </Button>
          <View style={s.uf1}>
            <ModelName
              name={name}
              productLabel={line.productLabel}
              onPress={open}
              style={s.pb(4)}
            />
            {facts(line).map(fact => (
              <Text key={fact} style={smallPrint}>
                {fact}
              </Text>
            ))}
            <View style={[s.udr, s.uac, s.uWrap, s.mt(4), { columnGap: 4, rowGap: 2 }]}>
              {purchaseTags(line).map(([text, colour]) => (
                <Tag key={text} text={text} colour={colour} />
              ))}
              <Text style={smallPrint}>
                {stockTexts({ ...line, ...stocks }).join('  ') || placeholder}
              </Text>
            </View>
            {!!policies?.length && (
              <PolicyStrip
                line={line}
                policies={policies}
                onChange={(newPolicy, index) => actions.setPolicy(line, newPolicy, index)}
                during={actions.choosePolicy}
              />
            )}
            <View style={[s.udr, s.uac, s.ujb, s.mt(8), s.minh(28)]}>
              {price === undefined && line.isOffered ? (
                <Text style={[s.fSize(13), s.color(palette.muted)]}>
                  暂无价格，请联系分公司维护价格
                </Text>
              ) : (
                <>
                  <GoodsPrice value={price} size={19} />
                  <StepperNew
                    min={1}
                    max={99999}
                    value={line.quantity ?? 0}
                    disabled={line.isOffered && !hasPrice(line)}
                    onChange={quantity => actions.setQuantity(line, quantity)}
                    style={[s.w(104), s.mr(6)]}
                  />
                </>
              )}
            </View>
          </View>
          {rebate && (
            // Rebates are loaded last, and must not change the height of the line.
            <View style={[s.upa, s.right(12), s.bottom(4), s.udr, s.uac, { columnGap: 4 }]}>
              <Tag text="返利" colour={palette.waiting} />
              <Text style={[s.fSize(11), s.lh(16), s.color('#FC5260')]}>
                {rebateText(rebate.returnAmount, price ?? 0)}
              </Text>
            </View>
          )}
        </View>
      </SwipeRow>
    </View>
  );
});
