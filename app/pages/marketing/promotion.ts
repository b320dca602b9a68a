import { MainApiClient as api, ask } from '../../api';
import type { Id } from '../../api/records/common';
import { byGroups, type Goods, phrase, useParams } from '../../ComponentLibrary';
import { grouped } from '../../core/CommonUtils';

export interface PromotedProduct {
  productInfoId: Id;
  productName: string;
  productSubtitle?: string;
  color?: string;
  qty?: Id;
  discountTypeId?: Id;
  billPrice?: Id;
  standardPrice?: Id;
  purchaseLimitQty?: Id;
  rebateMoney?: Id;
  remark?: string;
  /** The package that it is a part of, and how many of it make one. */
  packageCode?: Id;
  packageNum?: Id;
  /** Of a combination: the part for which it can be chosen. */
  productGroup?: string;
  productGroupRemark?: string;
  defaultFlag?: Id;
}

/** What is offered to distributors for a while. */
export interface Promotion {
  id: Id;
  activityCode: string;
  statusDesc: string;
  activityName: string;
  discountTypeName?: string;
  discountTypeId?: Id;
  startDate: string;
  endDate: string;
  custTagName?: string;
  productDtoList?: PromotedProduct[];
  custDtoList?: { custInfoName: string; channelName?: string }[];
}

/** Sold in packages; those of a combination have parts for which one of several can be chosen. */
export const packaged = { package: '90603', combination: '90605' } as const;

const goodsOf = (product: PromotedProduct, kind: string): Goods => ({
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
  return (): Promise<Promotion> =>
    ask(api.b2bMarketActivity_getB2bActivityByIdnd_POST, { id }, { pick: '' });
}
