import type { AgentPrice, MakerPrice, OfferedProduct, Product } from '../../api/records/products';
import { session } from '../../core/store';
import {
  agentPrices,
  dealerStocks,
  type Goods,
  inCatalogue,
  isFromAgent,
  makerPrices,
  makerStocks,
  ownStock,
  rebatesOf,
} from '../goods/offers';

/** What suppliers tell about a product; it comes after the row. */
export type Facts = Partial<OfferedProduct>;
type Tell = (products: Product[], facts: (Facts | undefined)[]) => void;

type Price = Partial<MakerPrice & AgentPrice>;

/** A price that didn't come takes away the one before: it may no longer be true. */
const priceIn = (product: Product, found?: Price): Facts => ({
  price: found?.standardPrice,
  fxRetailPrice: isFromAgent(product) ? found?.retailPrice : undefined,
  loadPrice: !!found,
  priceFailed: !found,
});

async function tellPrices(
  products: Product[],
  pricesOf: (goods: Goods[]) => Promise<(Price | undefined)[]>,
  tell: Tell,
) {
  if (!products.length) return;
  const goods = products.map(inCatalogue);
  const prices = await pricesOf(goods).catch((): undefined[] => []);
  tell(
    products,
    products.map((product, at) => priceIn(product, prices[at])),
  );
  const groups = prices.map(found => ({ pricingGroup: found?.pricingGroupCode }));
  const rebates = await rebatesOf(goods, groups);
  tell(
    products,
    rebates.map(rebate => ({ isShowRebate: !!rebate })),
  );
}

/** Each agent is asked once for all of its goods; one that doesn't answer has nothing to tell. */
async function dealerStocksOf(products: Product[]) {
  const agents = new Set(products.map(({ agentKdvCode }) => agentKdvCode || ''));
  const answers = [...agents].map(async agent => {
    const sold = products.filter(({ agentKdvCode }) => (agentKdvCode || '') === agent);
    const codes = sold.map(({ productCode }) => productCode);
    const { data = [] } = await dealerStocks(agent, codes).catch(() => ({ data: [] }));
    return sold.map(
      product =>
        [
          product,
          data.find(({ productCode }) => `${productCode}` === product.productCode),
        ] as const,
    );
  });
  return new Map((await Promise.all(answers)).flat());
}

async function tellStocks(products: Product[], tell: Tell) {
  const [maker, dealers] = await Promise.all([
    makerStocks(products.map(inCatalogue), 'distribute', session().kdvCode),
    dealerStocksOf(products),
  ]);
  tell(
    products,
    products.map((product, at) => {
      const held = dealers.get(product);
      if (isFromAgent(product)) return held && { invQty: held.invQty, wmrInvQty: held.wmrInvQty };
      const entry = maker[at];
      return entry && { inventory: entry.inventory, myNum: held && ownStock(held) };
    }),
  );
}

/** Asks for the prices, rebates and stocks of a page of rows; what fails stays untold. */
export async function askFacts(products: Product[], tell: Tell) {
  await Promise.allSettled([
    tellPrices(
      products.filter(product => !isFromAgent(product)),
      makerPrices,
      tell,
    ),
    tellPrices(products.filter(isFromAgent), agentPrices, tell),
    products.length > 0 && tellStocks(products, tell),
  ]);
}
