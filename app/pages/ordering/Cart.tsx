import { useRef } from 'react';
import {
  EmptyData,
  Gate,
  NavigationService,
  Page,
  AtomicStyles as s,
} from '../../ComponentLibrary';
import { useMenuSections } from '../../core/CommonUtils';
import { session } from '../../core/store';
import { CartPage } from './cart/CartPage';

/** Users may only see the cart if their menu contains this entry. */
const [menuSection, menuEntry] = ['采购中心', '购物车'];

function useCartPermission() {
  const purchaseMenu = useMenuSections().find(({ sourceName }) =>
    sourceName?.includes(menuSection),
  );
  return purchaseMenu?.subMenuList?.some(({ sourceName }) => sourceName?.includes(menuEntry));
}

/** The cart, by supplier and material group. */
export default function Cart() {
  const isPermitted = useCartPermission();
  const openedByVisitor = useRef(!session().ssoLoginToken).current;
  return (
    <Gate title="购物车">
      <Page title="购物车" onBack={() => NavigationService.navigate('home')}>
        {isPermitted ? (
          <CartPage firstGroupOnly={openedByVisitor} />
        ) : (
          <EmptyData type="无权限" title="您暂无此权限" style={[s.w100, s.h100, s.mt(44)]} />
        )}
      </Page>
    </Gate>
  );
}
