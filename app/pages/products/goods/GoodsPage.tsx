import { useRef, useState } from 'react';
import { type Animated, View } from 'react-native';
import type { Id } from '../../../api/records/common';
import { isFromAgent } from '../../../business/goods/pricesAndStock';
import { AtomicStyles as s } from '../../../ComponentLibrary';
import { FloatingButton } from '../../../core/frames/FloatingButton';
import { ActivityBar, ProductBuyBar } from './Bars';
import { Explanation, hasExplanation, MiniPlayer } from './Floats';
import type { Playing } from './Gallery';
import { ProductHeader } from './ProductHeader';
import { ProductSections } from './ProductSections';
import type { GoodsParams, GoodsRecord } from './records';
import { type Opened, Sheets } from './Sheets';
import type { ProductSection } from './sections';
import { chooseShare, sharedOf, shareProduct } from './share';
import { useChoice } from './useChoice';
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

export function GoodsPage(props: Props) {
  const { goods, params, variantId, onVariant, offset, statusBar } = props;
  const { product, activity, video, evaluations } = goods;
  const tabs: ProductSection[] = evaluations?.first
    ? ['product', 'evaluate', 'parameter', 'introduction']
    : ['product', 'parameter', 'introduction'];
  const page = useScroll(tabs, statusBar, !!video, offset);
  const choice = useChoice(goods, params, variantId);
  const [opened, setOpened] = useState<Opened>();
  const playing = useRef<Playing>({ position: 0, length: 0, muted: true }).current;
  const shared = sharedOf(goods, params, choice);

  return (
    <View style={s.uf1}>
      <ProductSections
        goods={goods}
        params={params}
        choice={choice}
        page={page}
        playing={playing}
        onOpen={setOpened}
        onShare={() => void chooseShare(shared)}
      />
      {params.activityProductId
        ? activity && <ActivityBar activity={activity} onPress={() => setOpened('activity')} />
        : product.isFenXiao && (
            <ProductBuyBar
              favourite={choice.favourite}
              onFavourite={choice.toggleFavourite}
              fromAgent={isFromAgent(product)}
              dimmed={choice.price === null}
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
      {page.mini === 'shown' && video && (
        <MiniPlayer
          address={video}
          playing={playing}
          statusBar={statusBar}
          onClose={page.closeMini}
        />
      )}
      <View pointerEvents="box-none" style={[s.upa, s.right(12), s.bottom(116), { gap: 8 }]}>
        <FloatingButton icon="new_share" label="分享" onPress={() => shareProduct(shared)} />
        {page.far && <FloatingButton icon="new_back_top_icon" label="顶部" onPress={page.toTop} />}
      </View>

      <Sheets
        opened={opened}
        onClose={() => setOpened(undefined)}
        goods={goods}
        params={params}
        choice={choice}
        onVariant={onVariant}
      />
    </View>
  );
}
