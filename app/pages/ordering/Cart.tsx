import { useRef } from 'react';
import {
  EmptyData,
  FocusAwareStatusBar,
  NavigationService,
  NotLoginPlaceholder,
  Page,
  AtomicStyles as s,
} from '../../ComponentLibrary';
import { menuSections } from '../../core/CommonUtils';
import { useStoreState } from '../../core/store';
import { CartPage } from './cart/CartPage';

/** Where the permission menu grants the cart. */
const [section, entry] = ['采购中心', '购物车'];

function useAccess() {
  const { ssoLoginToken, zyPartInfo, fxPartInfo } = useStoreState(state => state.userModel);
  const buying = menuSections().find(({ sourceName }) => sourceName?.includes(section));
  return {
    signedIn: !!ssoLoginToken,
    buys: !!(zyPartInfo?.length || fxPartInfo?.length),
    granted: !!buying?.subMenuList?.some(({ sourceName }) => sourceName?.includes(entry)),
  };
}

const whole = [s.w100, s.h100];

/** What the dealer means to buy, by supplier and material group. */
export default function Cart() {
  const { signedIn, buys, granted } = useAccess();
  const wasOut = useRef(false);
  if (!signedIn) {
    wasOut.current = true;
    return (
      <>
        <FocusAwareStatusBar barStyle="dark-content" backgroundColor="#fff" />
        <NotLoginPlaceholder
          onPress={() => NavigationService.open('Login', { reload: () => {}, showLogin: true })}
          onPress1={() => NavigationService.open('Registered')}
        />
      </>
    );
  }
  if (!buys) return <EmptyData type="无权限" style={whole} />;
  return (
    <Page title="购物车" onBack={() => NavigationService.navigate('home')}>
      {granted ? (
        <CartPage firstGroupOnly={wasOut.current} />
      ) : (
        <EmptyData type="无权限" title="您暂无此权限" style={[whole, s.mt(44)]} />
      )}
    </Page>
  );
}
