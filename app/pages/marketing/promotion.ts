import { MainApiClient as api, ask } from '../../api';
import type { Id } from '../../api/records/common';
import type { PromotedProduct, Promotion } from '../../api/records/promotions';
import { type OrderedGoods, phrase, sortByGroup, useParams } from '../../ComponentLibrary';
import { groupBy } from '../../core/CommonUtils';

/** Discount types whose goods are sold in packages. In a combination, users choose within groups. */
export const packageTypes = { package: '90603', combination: '90605' } as const;

const goodsOf = (product: PromotedProduct, discountType: string): OrderedGoods => ({
  picture: { productId: product.productInfoId },
  name: product.productName,
  specs: [
    product.productSubtitle,
    discountType === packageTypes.package && phrase`组合数量x${product.packageNum}`,
  ],
  price: product.billPrice,
  listPrice: product.standardPrice,
  quantity: product.qty,
  ...(discountType === packageTypes.combination && {
    group: {
      code: product.productGroup,
      name: product.productGroupRemark,
      each: product.packageNum,
    },
  }),
});

/** The goods of each package. Without packages, all goods have an empty code. */
export function packagesOf({ discountTypeId, productDtoList = [] }: Promotion) {
  const discountType = `${discountTypeId}`;
  const packages: [string, PromotedProduct[]][] = Object.values<string>(packageTypes).includes(
    discountType,
  )
    ? groupBy(productDtoList, ({ packageCode }) => packageCode)
    : [['', productDtoList]];
  return packages.map(([code, products]) => ({
    code,
    goods: (discountType === packageTypes.combination ? sortByGroup(products) : products).map(
      product => goodsOf(product, discountType),
    ),
  }));
}

/** Returns a function that loads the promotion in the page's params. */
export function usePromotion() {
  const { id = '' } = useParams<{ id: Id }>();
  return async () => ({
    ...(await ask(api.b2bMarketActivity_getB2bActivityByIdnd_POST, { id })),
    id,
  });
}
