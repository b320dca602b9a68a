import { MainApiClient as api, ask, raw } from '../../api';
import type { Id } from '../../api/records/common';
import type { StockRow } from '../../api/records/stock';
import { isAcceptedCode } from '../../core/request';

interface PriceAnswer {
  code?: unknown;
  price?: Id;
  list?: { standardPrice?: number }[];
}

/** A product without a price can be picked all the same; only a lost answer stops. */
const priceIn = <Price>(read: (answer: PriceAnswer) => Price) => ({
  ...raw,
  pick: (answer: PriceAnswer) => (isAcceptedCode(answer.code) ? read(answer) : undefined),
});

/** What one costs a dealer that buys from this one. */
export const dealerPrice = (kdvCode: Id, stock: StockRow): Promise<number | undefined> =>
  ask(
    api.product_fxPricend_GET,
    {
      kdvCode,
      productId: stock.productCode,
      orgId: stock.orgCode ?? '',
      refreshPrice: true,
      type: '2',
    },
    priceIn(({ list }) => list?.[0]?.standardPrice),
  );

export const retailPrice = ({ productCode }: StockRow): Promise<Id | undefined> =>
  ask(
    api.product_retailPricend_POST,
    { productId: productCode },
    priceIn(({ price }) => price),
  );
