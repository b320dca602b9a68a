/*
 * Draws the top row of the shop. Pressing the cart opens the cart page, and the count on it comes
 * from the shared user state.
 */
import { View } from 'react-native';
import { Badge } from '../../components/screen/Badge';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button, IconSvg } from '../../core/controls';
import { useOnShow } from '../../core/frames/useOnShow';
import { NavigationService } from '../../core/NavigationService';
import { useStoreState } from '../../core/store';
import { refreshCartCount } from '../goods/buying';
import { SearchBar } from './SearchBar';

/** The search field, and the cart with its number of products. */
export function MallHeader() {
  // Feeds both the badge and the spoken label, so the two can't differ.
  const cartNum = useStoreState(state => state.userModel.cartNum);
  // Nothing is done with a result here: a new count reaches this header only through the store.
  useOnShow(refreshCartCount);
  return (
    <View style={[s.udr, s.uac, s.h(44), s.pl(12)]}>
      <SearchBar />
      <Button
        accessibilityLabel={`购物车，${cartNum}件`}
        onPress={() => NavigationService.navigate('cart')}
        style={[s.w(52), s.h(44), s.uac, s.ujc]}
      >
        <IconSvg type="new_cart_icon" width={26} height={26} newfill="#fff" />
        <Badge count={cartNum} showsZero style={[s.upa, s.top(4), s.left(28)]} />
      </Button>
    </View>
  );
}
