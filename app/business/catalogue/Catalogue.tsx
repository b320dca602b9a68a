import type { ReactNode } from 'react';
import { EmptyData } from '../../components/EmptyData';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { useStoreState } from '../../core/store';
import { ProductList } from './ProductList';
import { ShopFront } from './ShopFront';

/** Accounts of either of these systems may buy. */
const buyingSystems = ['14168810880', '14168810879'];

interface Props {
  keyword?: string;
  /** The name of the one that is open at first. */
  category?: string;
}

/** The catalogue itself, for those who may buy. */
export function Products(props: Props) {
  const { account, ssoLoginToken } = useStoreState(state => state.userModel);
  const allowed = buyingSystems.some(system => account?.loginSystem?.includes(system));
  return allowed ? (
    <ProductList key={`${ssoLoginToken} ${props.category}`} {...props} />
  ) : (
    <EmptyData
      type="无权限"
      title="您暂无此权限"
      style={[s.uf1, { position: 'relative' }, s.radiusTL(12), s.radiusTR(12)]}
    />
  );
}

/** A page with the catalogue under a header of its own. */
export const Catalogue = ({ header, keyword }: { header: ReactNode; keyword?: string }) => (
  <ShopFront header={header}>
    <Products keyword={keyword} />
  </ShopFront>
);
