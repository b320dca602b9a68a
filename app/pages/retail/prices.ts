import { MainApiClient as api, ask, raw } from '../../api';
import type { Id } from '../../api/records/common';
import type { StockRow } from '../../api/records/stock';
import { isAcceptedCode } from '../../core/request';

interface PriceAnswer {
  code?: unknown;
  price?: Id;
  list?: { standardPrice?: number }[];
}

/** If the price is refused, the product can be picked without it. A lost answer still throws. */
const readPrice = <Price>(read: (answer: PriceAnswer) => Price) => ({
  ...raw,
  pick: (answer: PriceAnswer) => (isAcceptedCode(answer.code) ? read(answer) : undefined),
});

/** The unit price for a dealer that buys from the signed-in one. */
export const loadDealerPrice = (kdvCode: Id, stock: StockRow): Promise<number | undefined> =>
  ask(
    api.product_fxPricend_GET,
    {
      kdvCode,
      productId: stock.productCode,
      orgId: stock.orgCode ?? '',
      refreshPrice: true,
      type: '2',
    },
    readPrice(({ list }) => list?.[0]?.standardPrice),
  );

export const loadRetailPrice = ({ productCode }: StockRow): Promise<Id | undefined> =>
  ask(
    api.product_retailPricend_POST,
    { productId: productCode },
    readPrice(({ price }) => price),
  );
