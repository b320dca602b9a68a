/*
 * Puts a product page together from its loaded record: the sections, a bottom bar, the header,
 * floating buttons and the sheets. The shared state is held here: useScroll knows what is in view,
 * useChoice what the user has chosen, and openSheet which sheet is up. The parts get it as props
 * and ask for changes through callbacks. The bars' buying buttons only open a sheet by name, and
 * that sheet works with the same choice.
 */
import { useRef, useState } from 'react';
import { type Animated, View } from 'react-native';
import type { Id } from '../../../api/records/common';
import { isFromAgent } from '../../../business/goods/pricesAndStock';
import { AtomicStyles as s } from '../../../ComponentLibrary';
import { FloatingButton } from '../../../core/frames/FloatingButton';
import { ActivityBar, ProductBuyBar } from './Bars';
import type { Playback } from './Gallery';
import { ExplanationButton, hasExplanation, MiniPlayer } from './Overlays';
import { ProductHeader } from './ProductHeader';
import { ProductSections } from './ProductSections';
import type { GoodsParams, GoodsRecord } from './records';
import { type SheetName, Sheets } from './Sheets';
import type { ProductSection } from './sections';
import { chooseShare, shareDataOf, shareProduct } from './share';
import { useChoice } from './useChoice';
import { useScroll } from './useScroll';

interface Props {
  goods: GoodsRecord;
  params: GoodsParams;
  variantId: Id;
  /** Called with another colour's id. It is a product of its own, so the page loads again. */
  onVariant: (id: Id) => void;
  /**
   * Owned by the caller. useScroll, the header and the explanation button share this one value, so
   * they move together.
   */
  offset: Animated.Value;
  statusBar: number;
}

export function GoodsPage(props: Props) {
  const { goods, params, variantId, onVariant, offset, statusBar } = props;
  const { product, activity, video, evaluations } = goods;
  // The evaluations tab exists only if there is an evaluation to show. useScroll and the header
  // get the same list, so the active tab is one that the header has.
  const tabs: ProductSection[] = evaluations?.first
    ? ['product', 'evaluate', 'parameter', 'introduction']
    : ['product', 'parameter', 'introduction'];
  const page = useScroll(tabs, statusBar, !!video, offset);
  const choice = useChoice(goods, params, variantId);
  // Holds one name or nothing, so two sheets can't be open at once.
  const [openSheet, setOpenSheet] = useState<SheetName>();
  // One object for the page's whole life, changed in place by the players, so the mini player
  // starts where the gallery's video was. As state, each time report would redraw the whole page.
  const playback = useRef<Playback>({ position: 0, length: 0, muted: true }).current;
  // Worked out in each draw, so both ways of sharing use the current choice: the sections go
  // through chooseShare, while the floating button calls shareProduct directly.
  const shareData = shareDataOf(goods, params, choice);

  // Later children lie over earlier ones, so the sections come first and the sheets last. An
  // activity's id in the parameters decides the bottom bar: with it, the activity's bar or none
  // until the activity is there; without it, the buy bar, if isFenXiao is set. The buy button is
  // dimmed only for a price of null; an undefined price leaves it bright.
  return (
    <View style={s.uf1}>
      <ProductSections
        goods={goods}
        params={params}
        choice={choice}
        page={page}
        playback={playback}
        onOpen={setOpenSheet}
        onShare={() => void chooseShare(shareData)}
      />
      {params.activityProductId
        ? activity && <ActivityBar activity={activity} onPress={() => setOpenSheet('activity')} />
        : product.isFenXiao && (
            <ProductBuyBar
              favourite={choice.favourite}
              onFavourite={choice.toggleFavourite}
              fromAgent={isFromAgent(product)}
              dimmed={choice.price === null}
              onCart={() => setOpenSheet('cart')}
              onBuy={() => setOpenSheet('now')}
            />
          )}

      <ProductHeader
        offset={offset}
        visible={page.isScrolled}
        statusBar={statusBar}
        tabs={tabs}
        active={page.active}
        onTab={page.scrollToSection}
      />
      {hasExplanation(product.productVideos) && (
        <ExplanationButton
          videos={product.productVideos ?? {}}
          statusBar={statusBar}
          offset={offset}
        />
      )}
      {page.mini === 'shown' && video && (
        <MiniPlayer
          url={video}
          playback={playback}
          statusBar={statusBar}
          onClose={page.closeMini}
        />
      )}
      <View pointerEvents="box-none" style={[s.upa, s.right(12), s.bottom(116), { gap: 8 }]}>
        <FloatingButton icon="new_share" label="分享" onPress={() => shareProduct(shareData)} />
        {page.showsTopButton && (
          <FloatingButton icon="new_back_top_icon" label="顶部" onPress={page.scrollToTop} />
        )}
      </View>

      <Sheets
        openSheet={openSheet}
        onClose={() => setOpenSheet(undefined)}
        goods={goods}
        params={params}
        choice={choice}
        onVariant={onVariant}
      />
    </View>
  );
}
