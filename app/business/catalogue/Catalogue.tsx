import type { ReactNode } from 'react';
import { EmptyData } from '../../components/EmptyData';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { useStoreState } from '../../core/store';
import { ProductList } from './ProductList';
import { ShopFront } from './ShopFront';

/** Accounts of these login systems may buy. */
const buyingSystems = ['14168810880', '14168810879'];

interface Props {
  keyword?: string;
  /** Name of the category that is chosen at first. */
  category?: string;
}

/** The catalogue, for users who may buy. */
export function Products(props: Props) {
  const { account, ssoLoginToken } = useStoreState(state => state.userModel);
  const mayBuy = buyingSystems.some(system => account?.loginSystem?.includes(system));
  return mayBuy ? (
    <ProductList key={`${ssoLoginToken} ${props.category}`} {...props} />
  ) : (
    <EmptyData
      type="无权限"
      title="您暂无此权限"
      style={[s.uf1, { position: 'relative' }, s.radiusTL(12), s.radiusTR(12)]}
    />
  );
}

/** The catalogue on a page with its own header. */
export const Catalogue = ({ header, keyword }: { header: ReactNode; keyword?: string }) => (
  <ShopFront header={header}>
    <Products keyword={keyword} />
  </ShopFront>
);
