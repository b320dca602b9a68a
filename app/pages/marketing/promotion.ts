import { MainApiClient as api, ask } from '../../api';
import type { Id } from '../../api/records/common';
import type { PromotedProduct, Promotion } from '../../api/records/promotions';
import { byGroups, type OrderedGoods, phrase, useParams } from '../../ComponentLibrary';
import { grouped } from '../../core/CommonUtils';

/** Sold in packages; those of a combination have parts for which one of several can be chosen. */
export const packaged = { package: '90603', combination: '90605' } as const;

const goodsOf = (product: PromotedProduct, kind: string): OrderedGoods => ({
  picture: { productId: product.productInfoId },
  name: product.productName,
  specs: [
    product.productSubtitle,
    kind === packaged.package && phrase`组合数量x${product.packageNum}`,
  ],
  price: product.billPrice,
  listPrice: product.standardPrice,
  quantity: product.qty,
  ...(kind === packaged.combination && {
    group: {
      code: product.productGroup,
      name: product.productGroupRemark,
      each: product.packageNum,
    },
  }),
});

/** The goods as they are sold: by package where there are any. */
export function packagesOf({ discountTypeId, productDtoList = [] }: Promotion) {
  const kind = `${discountTypeId}`;
  const parts: [string, PromotedProduct[]][] = Object.values<string>(packaged).includes(kind)
    ? grouped(productDtoList, ({ packageCode }) => packageCode)
    : [['', productDtoList]];
  return parts.map(([code, products]) => ({
    code,
    goods: (kind === packaged.combination ? byGroups(products) : products).map(product =>
      goodsOf(product, kind),
    ),
  }));
}

/** Loads the promotion for which a page was opened. */
export function usePromotion() {
  const { id } = useParams<{ id: Id }>();
  return () => ask(api.b2bMarketActivity_getB2bActivityByIdnd_POST, { id });
}
