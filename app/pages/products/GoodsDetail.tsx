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

/** One product: what it is, what it costs this dealer, and the ways to buy it. */
export default function GoodsDetail() {
  const params = useParams<GoodsParams>() as GoodsParams;
  const { iosheight, androidheight } = useStoreState(state => state.userModel);
  const statusBar = iosheight + androidheight;
  const offset = useRef(new Animated.Value(0)).current;
  const detail = useRef<DetailRef<GoodsRecord>>(null);
  const { setParams } = useNavigation<NavigationProp<{ GoodsDetail: GoodsParams }>>();
  const variant = useRef<Id>(params.variantId ?? params.productId);
  const seen = useState(() => {
    const product = productPreview(params.productId, params.orgId);
    return product && { product, infoList: [] };
  })[0];

  async function load(show: (goods: GoodsRecord) => void) {
    const { product, infoList, evaluations, video } = detail.current?.getDetailData() ?? {};
    // Another colour keeps what is its model's; its price and stock are its own.
    const known = product && infoList ? { product, infoList, evaluations, video } : seen;
    const loading = loadGoods({ ...params, variantId: variant.current, seen: known }, show);
    refreshCartCount();
    // Most go to the cart from here.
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
            variantId={variant.current}
            onVariant={id => {
              variant.current = id;
              // The page is now about this colour: if the first one is opened again, it opens above.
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
