import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { EmptyData } from '../../components/EmptyData';
import { FocusAwareStatusBar } from '../../components/FocusAwareStatusBar';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { useStoreState } from '../../core/store';
import { ProductList } from './ProductList';

/** Accounts of either of these systems may buy. */
const buyingSystems = ['14168810880', '14168810879'];

/** A page with the catalogue under a header of its own. */
export function Catalogue({ header, keyword }: { header: ReactNode; keyword?: string }) {
  const { account, ssoLoginToken, iosheight, androidheight } = useStoreState(
    state => state.userModel,
  );
  const allowed = buyingSystems.some(system => account?.loginSystem?.includes(system));
  return (
    <View style={[s.uf1, s.bgColor('#F5F6F8')]}>
      <FocusAwareStatusBar barStyle="light-content" translucent backgroundColor="transparent" />
      <LinearGradient
        colors={['#00AAA6', '#2CC4BE', '#F5F6F8']}
        locations={[0, 0.6, 1]}
        style={[s.upa, s.top(0), s.left(0), s.right(0), s.h(220)]}
      />
      <View style={s.h_(iosheight || androidheight)} />
      {header}
      {allowed ? (
        <ProductList key={ssoLoginToken} keyword={keyword} />
      ) : (
        <EmptyData
          type="无权限"
          title="您暂无此权限"
          style={[s.uf1, { position: 'relative' }, s.radiusTL(12), s.radiusTR(12)]}
        />
      )}
    </View>
  );
}
