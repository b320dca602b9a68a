import { View } from 'react-native';
import { Catalogue } from '../../business/catalogue/Catalogue';
import { SearchBar } from '../../business/catalogue/SearchBar';
import {
  Badge,
  Button,
  IconSvg,
  NavigationService,
  refreshCartCount,
  AtomicStyles as s,
} from '../../ComponentLibrary';
import { useShowing } from '../../core/frames/useShowing';
import { useStoreState } from '../../core/store';

function Header() {
  const cartNum = useStoreState(state => state.userModel.cartNum);
  return (
    <View style={[s.udr, s.uac, s.h(44), s.pl(12)]}>
      <SearchBar />
      <Button
        accessibilityLabel={`购物车，${cartNum}件`}
        onPress={() => NavigationService.navigate('cart')}
        style={[s.w(52), s.h(44), s.uac, s.ujc]}
      >
        <IconSvg type="new_cart_icon" width={26} height={26} newfill="#fff" />
        <Badge count={cartNum} zero style={[s.upa, s.top(4), s.left(28)]} />
      </Button>
    </View>
  );
}

/** Where buying begins. */
export default function ProductMall() {
  useShowing(refreshCartCount);
  return <Catalogue header={<Header />} />;
}
