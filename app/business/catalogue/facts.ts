import type { AgentPrice, MakerPrice, OfferedProduct, Product } from '../../api/records/products';
import { byKey } from '../../core/CommonUtils';
import { session } from '../../core/store';
import {
  agentPrices,
  dealerStocks,
  inCatalogue,
  isFromAgent,
  makerPrices,
  makerStocks,
  type OfferedGoods,
  ownStock,
  rebatesOf,
} from '../goods/offers';

/** What suppliers tell about a product; it comes after the row. */
export type ProductFacts = Partial<OfferedProduct>;
export type Tell = (products: Product[], facts: (ProductFacts | undefined)[]) => void;

type Price = Partial<MakerPrice & AgentPrice>;

/** A price that didn't come takes away the one before: it may no longer be true. */
const priceIn = (product: Product, found?: Price): ProductFacts => ({
  price: found?.standardPrice,
  fxRetailPrice: isFromAgent(product) ? found?.retailPrice : undefined,
  loadPrice: !!found,
  priceFailed: !found,
});

type Prices = (Price | undefined)[];

/** The maker and the agents, each with what is theirs. */
const suppliersOf = (
  products: Product[],
): [Product[], (goods: OfferedGoods[]) => Promise<Prices>][] => [
  [products.filter(product => !isFromAgent(product)), makerPrices],
  [products.filter(isFromAgent), agentPrices],
];

/** Asks for the prices alone, and gives them for each supplier. */
export const askPrices = (products: Product[], tell: Tell) =>
  suppliersOf(products).map(async ([sold, pricesOf]): Promise<[Product[], Prices]> => {
    if (!sold.length) return [[], []];
    const prices = await pricesOf(sold.map(inCatalogue)).catch(() => []);
    tell(
      sold,
      sold.map((product, at) => priceIn(product, prices[at])),
    );
    return [sold, prices];
  });

async function tellRebates([products, prices]: [Product[], Prices], tell: Tell) {
  if (!products.length) return;
  const groups = prices.map(found => ({ pricingGroup: found?.pricingGroupCode }));
  const rebates = await rebatesOf(products.map(inCatalogue), groups);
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
    return sold.map(product => [product, byKey(data, product.productCode, 'productCode')] as const);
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
    ...askPrices(products, tell).map(async priced => tellRebates(await priced, tell)),
    products.length > 0 && tellStocks(products, tell),
  ]);
}
