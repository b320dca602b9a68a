import { Animated, View } from 'react-native';
import { AtomicStyles as s } from '../../../ComponentLibrary';
import { HostConfig } from '../../../core/HostConfig';
import { ActivityClock } from './Bars';
import { Choices } from './Choices';
import { EvaluationsCard, Introduction, Parameters, ShortFacts } from './Details';
import { Gallery, type Playback } from './Gallery';
import { LaterRebate, ProductSummary } from './ProductSummary';
import type { GoodsParams, GoodsRecord } from './records';
import type { SheetName } from './Sheets';
import type { Choice } from './useChoice';
import type { ProductScroll } from './useScroll';

interface Props {
  goods: GoodsRecord;
  params: GoodsParams;
  choice: Choice;
  page: ProductScroll;
  playback: Playback;
  onOpen: (sheet: SheetName) => void;
  onShare: () => void;
}

/** Everything on the page that scrolls, from the pictures to the introduction. */
export function ProductSections({ goods, params, choice, page, playback, onOpen, onShare }: Props) {
  const { product, activity, evaluations } = goods;
  const { orgId, orgCode = product.orgCode, activityProductId } = params;
  const { variant, rebate, price } = choice;
  return (
    <Animated.ScrollView
      ref={page.scroll}
      onScroll={page.onScroll}
      scrollEventThrottle={16}
      style={s.uf1}
      contentContainerStyle={s.pb(16)}
    >
      <View onLayout={page.onSectionLayout('product')}>
        <Gallery
          preview={HostConfig.splicingImageUrl({ productId: choice.variantId, size: '650-650' })}
          pictures={goods.pictures}
          video={goods.video}
          playback={playback}
          inView={page.mini !== 'shown'}
        />
        {activity && <ActivityClock activity={activity} messages={goods.messages} />}
        <ProductSummary
          goods={goods}
          price={price}
          onCompare={() => onOpen('compare')}
          onShare={onShare}
        />
        {!activityProductId && (
          <Choices
            colour={variant.color}
            quantity={choice.quantity}
            onChoose={() => onOpen('choose')}
            policies={goods.versionList}
            chosen={choice.chosenPolicy}
            orgId={orgId}
            orgCode={orgCode}
            onPolicy={choice.setPolicy}
          />
        )}
        {rebate !== undefined && !!price && <LaterRebate amount={rebate} price={price} />}
        {!activityProductId && <ShortFacts product={product} complete={goods.complete} />}
      </View>
      {evaluations?.first && (
        <View onLayout={page.onSectionLayout('evaluate')}>
          <EvaluationsCard of={evaluations} productId={params.productId} />
        </View>
      )}
      <View onLayout={page.onSectionLayout('parameter')}>
        <Parameters goods={goods} />
      </View>
      <View onLayout={page.onSectionLayout('introduction')}>
        {goods.complete && <Introduction html={product.productContent} />}
      </View>
    </Animated.ScrollView>
  );
}
