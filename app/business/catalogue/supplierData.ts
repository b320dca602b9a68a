import type { AgentPrice, MakerPrice, OfferedProduct, Product } from '../../api/records/products';
import { byKey } from '../../core/CommonUtils';
import { session } from '../../core/store';
import {
  fromCatalogue,
  isFromAgent,
  loadAgentPrices,
  loadDealerStocks,
  loadMakerPrices,
  loadMakerStocks,
  loadRebates,
  type OfferedGoods,
  ownStock,
} from '../goods/pricesAndStock';

/** Prices, rebates and stocks of a product, which are loaded after the list. */
export type SupplierData = Partial<OfferedProduct>;
export type OnSupplierData = (products: Product[], data: (SupplierData | undefined)[]) => void;

type Price = Partial<MakerPrice & AgentPrice>;

/** Removes the previous price if no new one came, because it may be outdated. */
const priceIn = (product: Product, newPrice?: Price): SupplierData => ({
  price: newPrice?.standardPrice,
  fxRetailPrice: isFromAgent(product) ? newPrice?.retailPrice : undefined,
  loadPrice: !!newPrice,
  priceFailed: !newPrice,
});

type Prices = (Price | undefined)[];

/** The maker's products and the agents' products, each with the function that loads their prices. */
const suppliersOf = (
  products: Product[],
): [Product[], (goods: OfferedGoods[]) => Promise<Prices>][] => [
  [products.filter(product => !isFromAgent(product)), loadMakerPrices],
  [products.filter(isFromAgent), loadAgentPrices],
];

/** Loads only the prices, with one request for each kind of supplier. */
export const requestPrices = (products: Product[], onData: OnSupplierData) =>
  suppliersOf(products).map(async ([offered, pricesOf]): Promise<[Product[], Prices]> => {
    if (!offered.length) return [[], []];
    const prices = await pricesOf(offered.map(fromCatalogue)).catch(() => []);
    onData(
      offered,
      offered.map((product, index) => priceIn(product, prices[index])),
    );
    return [offered, prices];
  });

async function requestRebates([products, prices]: [Product[], Prices], onData: OnSupplierData) {
  if (!products.length) return;
  const groups = prices.map(price => ({ pricingGroup: price?.pricingGroupCode }));
  const rebates = await loadRebates(products.map(fromCatalogue), groups);
  onData(
    products,
    rebates.map(rebate => ({ isShowRebate: !!rebate })),
  );
}

/** Sends one request per agent, for all of its products. Agents that don't answer are skipped. */
async function dealerStocksOf(products: Product[]) {
  const agents = new Set(products.map(({ agentKdvCode }) => agentKdvCode || ''));
  const answers = [...agents].map(async agent => {
    const offered = products.filter(({ agentKdvCode }) => (agentKdvCode || '') === agent);
    const codes = offered.map(({ productCode }) => productCode);
    const { data = [] } = await loadDealerStocks(agent, codes).catch(() => ({ data: [] }));
    return offered.map(
      product => [product, byKey(data, product.productCode, 'productCode')] as const,
    );
  });
  return new Map((await Promise.all(answers)).flat());
}

async function requestStocks(products: Product[], onData: OnSupplierData) {
  const [maker, dealers] = await Promise.all([
    loadMakerStocks(products.map(fromCatalogue), 'distribute', session().kdvCode),
    dealerStocksOf(products),
  ]);
  onData(
    products,
    products.map((product, index) => {
      const stock = dealers.get(product);
      if (isFromAgent(product))
        return stock && { invQty: stock.invQty, wmrInvQty: stock.wmrInvQty };
      const entry = maker[index];
      return entry && { inventory: entry.inventory, myNum: stock && ownStock(stock) };
    }),
  );
}

/** Loads prices, rebates and stocks of a page of products. What fails to load stays empty. */
export async function requestSupplierData(products: Product[], onData: OnSupplierData) {
  await Promise.allSettled([
    ...requestPrices(products, onData).map(async pricesLoaded =>
      requestRebates(await pricesLoaded, onData),
    ),
    products.length > 0 && requestStocks(products, onData),
  ]);
}
