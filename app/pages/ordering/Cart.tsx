import { useRef } from 'react';
import {
  EmptyData,
  Gate,
  NavigationService,
  Page,
  AtomicStyles as s,
} from '../../ComponentLibrary';
import { useMenuSections } from '../../core/CommonUtils';
import { useStoreState } from '../../core/store';
import { CartPage } from './cart/CartPage';

/** Where the permission menu grants the cart. */
const [section, entry] = ['采购中心', '购物车'];

function useGranted() {
  const buying = useMenuSections().find(({ sourceName }) => sourceName?.includes(section));
  return buying?.subMenuList?.some(({ sourceName }) => sourceName?.includes(entry));
}

/** What the dealer means to buy, by supplier and material group. */
export default function Cart() {
  const signedIn = useStoreState(state => !!state.userModel.ssoLoginToken);
  const granted = useGranted();
  const wasOut = useRef(false);
  if (!signedIn) wasOut.current = true;
  return (
    <Gate>
      <Page title="购物车" onBack={() => NavigationService.navigate('home')}>
        {granted ? (
          <CartPage firstGroupOnly={wasOut.current} />
        ) : (
          <EmptyData type="无权限" title="您暂无此权限" style={[s.w100, s.h100, s.mt(44)]} />
        )}
      </Page>
    </Gate>
  );
}
