import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { Animated, View } from 'react-native';
import type { Id } from '../../api/records/common';
import { latestCartGroups, loadCartGroups } from '../../business/goods/cartGroups';
import { productPreview } from '../../business/goods/productPreview';
import {
  Detail,
  FocusAwareStatusBar,
  palette,
  refreshCartCount,
  AtomicStyles as s,
  useParams,
} from '../../ComponentLibrary';
import type { DetailRef } from '../../core/frames/Detail';
import { prefetch } from '../../core/request/requestQueue';
import { useStoreState } from '../../core/store';
import { GoodsPage } from './goods/GoodsPage';
import { loadGoods } from './goods/load';
import { BackButton } from './goods/ProductHeader';
import type { GoodsParams, GoodsRecord } from './goods/records';

/** Page of one product, with its data, the dealer's price, and the buttons to buy it. */
export default function GoodsDetail() {
  const params = useParams<GoodsParams>() as GoodsParams;
  const { iosheight, androidheight } = useStoreState(state => state.userModel);
  const statusBar = iosheight + androidheight;
  const offset = useRef(new Animated.Value(0)).current;
  const detail = useRef<DetailRef<GoodsRecord>>(null);
  const { setParams } = useNavigation<NavigationProp<{ GoodsDetail: GoodsParams }>>();
  const variantId = useRef<Id>(params.variantId ?? params.productId);
  const preview = useState(() => {
    const product = productPreview(params.productId, params.orgId);
    return product && { product, infoList: [] };
  })[0];

  async function load(show: (goods: GoodsRecord) => void) {
    const { product, infoList, evaluations, video } = detail.current?.getDetailData() ?? {};
    // Another colour shares the model's data. Its price and stock are loaded again.
    const loadedData = product && infoList ? { product, infoList, evaluations, video } : preview;
    const loading = loadGoods(
      { ...params, variantId: variantId.current, preview: loadedData },
      show,
    );
    refreshCartCount();
    // Most users open the cart next.
    if (!latestCartGroups().length) prefetch(loadCartGroups);
    return loading;
  }

  return (
    <View style={[s.uf1, s.bgColor(palette.page)]}>
      <FocusAwareStatusBar barStyle="light-content" translucent backgroundColor="transparent" />
      <Detail<GoodsRecord>
        ref={detail}
        getData={load}
        render={goods => (
          <GoodsPage
            goods={goods}
            params={params}
            variantId={variantId.current}
            onVariant={id => {
              variantId.current = id;
              // The page is now identified by this colour. Links to the first colour open another page.
              setParams({ variantId: id });
              detail.current?.reload();
            }}
            offset={offset}
            statusBar={statusBar}
          />
        )}
      />
      <BackButton offset={offset} statusBar={statusBar} />
    </View>
  );
}
