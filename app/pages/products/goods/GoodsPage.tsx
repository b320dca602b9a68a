import { useRef, useState } from 'react';
import { Animated, View } from 'react-native';
import type { Id } from '../../../api/records/common';
import { addToCart, buyNow } from '../../../business/goods/buying';
import { isFromAgent, rebateOf } from '../../../business/goods/offers';
import { type PolicyOfLine, policyOfLine } from '../../../business/goods/policies';
import { compared } from '../../../business/goods/profit';
import { ComparisonPrice, perform, ShownError, AtomicStyles as s } from '../../../ComponentLibrary';
import { Floating } from '../../../core/frames/Floating';
import { useAnswer } from '../../../core/frames/useAnswer';
import { HostConfig } from '../../../core/HostConfig';
import { whileBusy } from '../../../core/kit/whileBusy';
import { setFavourite, takePart, wantedOf } from './actions';
import { ActivityBar, ActivityClock, ProductBuyBar } from './Bars';
import { Choices } from './Choices';
import { Introduction, Opinions, Parameters, ShortFacts } from './Details';
import { Explanation, hasExplanation, MiniPlayer } from './Floats';
import { Gallery, type Playing } from './Gallery';
import { favouriteOf } from './load';
import { ProductHeader } from './ProductHeader';
import { LaterRebate, ProductSummary } from './ProductSummary';
import { ParticipationSheet, PurchaseSheet, variantPicture } from './PurchaseSheet';
import type { GoodsParams, GoodsRecord } from './records';
import { ownPrice, policyFromCart, variantOf } from './rules';
import type { ProductSection } from './sections';
import { chooseShare, shareProduct } from './share';
import { useScroll } from './useScroll';

interface Props {
  goods: GoodsRecord;
  params: GoodsParams;
  variantId: Id;
  /** Another colour is another product: everything about it is asked anew. */
  onVariant: (id: Id) => void;
  offset: Animated.Value;
  statusBar: number;
}

/** What the user has chosen for the colour shown. */
interface Chosen {
  quantity: number;
  policy?: PolicyOfLine;
  favourite?: boolean;
}

const untouched: Chosen = { quantity: 1 };

export function GoodsPage(props: Props) {
  const { goods, params, variantId, onVariant, offset, statusBar } = props;
  const { product, activity } = goods;
  const { orgId, orgCode = product.orgCode, activityProductId } = params;
  const [chosen, setChosen] = useState(untouched);
  const [opened, setOpened] = useState<'cart' | 'now' | 'choose' | 'activity' | 'compare'>();
  const playing = useRef<Playing>({ position: 0, length: 0, muted: true }).current;

  const variant = variantOf(goods, variantId);
  const line = chosen.policy ?? policyFromCart(goods.versionList, params.policy);
  // Until the policies are known, so is not the price under one of them.
  const price = params.policy && !goods.complete ? undefined : ownPrice(goods, line.policy);
  const favourite = chosen.favourite ?? !!goods.favourite;
  const { pricingGroupCode: pricingGroup } = line.policy ?? {};
  const policyRebate = useAnswer(line.policy && `${variantId} ${line.policy.id}`, () =>
    rebateOf(
      {
        productId: variantId,
        orgId,
        orgCode,
        isFenXiao: 'N',
        model: product.modelSap || product.productName || '',
      },
      { pricingGroup },
    ),
  );
  const rebate = line.policy ? policyRebate.value?.returnAmount : goods.returnAmount;

  const tabs: ProductSection[] = goods.evaluations?.first
    ? ['product', 'evaluate', 'parameter', 'introduction']
    : ['product', 'parameter', 'introduction'];
  const page = useScroll(tabs, statusBar, !!goods.video, offset);

  const change = (changes: Partial<Chosen>) => setChosen(was => ({ ...was, ...changes }));
  const close = () => setOpened(undefined);

  async function toggle() {
    await whileBusy(setFavourite({ orgId, id: variantId }, !favourite));
    change({ favourite: !favourite });
  }
  const toggleFavourite = () =>
    perform({ label: '收藏', send: toggle, inPlace: true }, variantId, async () =>
      change(await favouriteOf({ orgId, variantId })),
    );

  async function buy() {
    if (opened === 'choose') return;
    if (opened === 'now' && price === null) throw new ShownError('暂无价格', 'info');
    const wanted = wantedOf(goods, orgId, variantId, line.zhenceid);
    await (opened === 'now' ? buyNow : addToCart)(wanted, chosen.quantity);
  }

  const shared = {
    title: product.b2bName || product.productName || '',
    thumbnail: variantPicture(variant),
    code: variantId,
    orgId,
    orgCode: product.orgCode,
    isFenXiao: product.isFenXiao,
    agentKdvCode: params.agentKdvCode,
    promotionId: activityProductId,
  };

  return (
    <View style={s.uf1}>
      <Animated.ScrollView
        ref={page.scroll}
        onScroll={page.onScroll}
        scrollEventThrottle={16}
        style={s.uf1}
        contentContainerStyle={s.pb(16)}
      >
        <View onLayout={page.heightOf('product')}>
          <Gallery
            seen={HostConfig.splicingImageUrl({ productId: variantId, size: '650-650' })}
            pictures={goods.pictures}
            video={goods.video}
            playing={playing}
            inView={page.mini !== 'shown'}
          />
          {activity && <ActivityClock activity={activity} messages={goods.messages} />}
          <ProductSummary
            goods={goods}
            price={activity ? (activity.detail.billPrice ?? null) : price}
            onCompare={() => setOpened('compare')}
            onShare={() => void chooseShare(shared)}
          />
          {!activityProductId && (
            <Choices
              colour={variant.color}
              quantity={chosen.quantity}
              onChoose={() => setOpened('choose')}
              policies={goods.versionList}
              chosen={line}
              orgId={orgId}
              orgCode={orgCode}
              onPolicy={(version, at) => change({ policy: policyOfLine(version, at) })}
            />
          )}
          {rebate !== undefined && !!price && <LaterRebate amount={rebate} price={price} />}
          {!activityProductId && <ShortFacts product={product} complete={goods.complete} />}
        </View>
        {goods.evaluations?.first && (
          <View onLayout={page.heightOf('evaluate')}>
            <Opinions of={goods.evaluations} productId={params.productId} />
          </View>
        )}
        <View onLayout={page.heightOf('parameter')}>
          <Parameters goods={goods} />
        </View>
        <View onLayout={page.heightOf('introduction')}>
          {goods.complete && <Introduction html={product.productContent} />}
        </View>
      </Animated.ScrollView>

      {activityProductId
        ? activity && <ActivityBar activity={activity} onPress={() => setOpened('activity')} />
        : product.isFenXiao && (
            <ProductBuyBar
              favourite={favourite}
              onFavourite={toggleFavourite}
              fromAgent={isFromAgent(product)}
              dimmed={price === null}
              onCart={() => setOpened('cart')}
              onBuy={() => setOpened('now')}
            />
          )}

      <ProductHeader
        offset={offset}
        shown={page.moved}
        statusBar={statusBar}
        tabs={tabs}
        active={page.active}
        onTab={page.toSection}
      />
      {hasExplanation(product.productVideos) && (
        <Explanation videos={product.productVideos ?? {}} statusBar={statusBar} offset={offset} />
      )}
      {page.mini === 'shown' && goods.video && (
        <MiniPlayer
          address={goods.video}
          playing={playing}
          statusBar={statusBar}
          onClose={page.closeMini}
        />
      )}
      <View pointerEvents="box-none" style={[s.upa, s.right(12), s.bottom(116), { gap: 8 }]}>
        <Floating icon="new_share" label="分享" onPress={() => shareProduct(shared)} />
        {page.far && <Floating icon="new_back_top_icon" label="顶部" onPress={page.toTop} />}
      </View>

      {(opened === 'cart' || opened === 'now' || opened === 'choose') && (
        <PurchaseSheet
          goods={goods}
          variant={variant}
          onVariant={({ id }) => {
            setChosen(untouched);
            onVariant(id);
          }}
          price={price}
          quantity={chosen.quantity}
          onQuantity={quantity => change({ quantity })}
          // The cart takes any colour: what it costs is asked for there.
          held={opened === 'now' && (!goods.complete || price === undefined)}
          onConfirm={buy}
          onClose={close}
        />
      )}
      {opened === 'activity' && activity && (
        <ParticipationSheet
          activity={activity}
          variant={variant}
          name={product.b2bName || product.productName}
          quantity={chosen.quantity}
          onQuantity={quantity => change({ quantity })}
          onConfirm={() => takePart(activity, params, chosen.quantity)}
          onClose={close}
        />
      )}
      {opened === 'compare' && (
        <ComparisonPrice visible type={1} closeMask={close} data={compared(product, price)} />
      )}
    </View>
  );
}
