import { move } from '../../../server/standin/world/stock';
import { backend, signIn } from '../../../test/backend';
import { MainApiClient as api, pages } from '../../api';
import type { Product } from '../../api/records/products';
import type { PageOf } from '../../core/frames/usePages';
import { askFacts, type ProductFacts } from './facts';

/**
 * The change can narrow or rewrite the fetched rows before they are asked about.
 */
async function factsOf(change: (products: Product[]) => Product[] = same => same) {
  const standin = backend();
  await signIn(standin);
  const came = { transactionType: '采购入库', stvNum: '' };
  const bring = (productId: number, quantity: number, wmrWarehouse: string, dealer: number) =>
    move(standin.world, dealer, [{ productId, quantity, wmrWarehouse }], came);
  // These receipts are behind the quantities checked below: the 7 comes back as myNum, the 38 as
  // invQty and the 19 as wmrInvQty.
  bring(30002, 7, '700101', 501);
  bring(30007, 38, '700201', 502);
  bring(30007, 19, 'TC3702', 502);
  const { list }: PageOf<Product> = await pages(api.product_searchnd_POST, {});
  const products = change(list);
  const facts = new Map<Product, ProductFacts>();
  const asked = async () => {
    // Forgets the calls for signing in, listing and earlier rounds, so that the counts cover this
    // round alone.
    standin.calls.length = 0;
    await askFacts(products, (told, given) => {
      // Prices, rebates and stocks arrive in separate calls, so each is merged into what is
      // already known about the product.
      for (const [at, product] of told.entries())
        facts.set(product, { ...facts.get(product), ...given[at] });
    });
    return products.map(product => facts.get(product));
  };
  return { standin, asked };
}

test('a page of products is priced in one request for each way of buying', async () => {
  const { standin, asked } = await factsOf();
  const told = await asked();
  expect(told[1]).toMatchObject({ price: 2179, inventory: 37, myNum: 7, isShowRebate: false });
  expect(told[6]).toMatchObject({ price: 2765, fxRetailPrice: 3319, invQty: 38, wmrInvQty: 19 });
  const counts = ['fxPrice', 'getPrices', 'batchAndCache', 'getStocks', 'hasProductInventory'];
  expect(counts.map(name => standin.sent(name).length)).toEqual([1, 1, 2, 1, 2]);
});

test('each agent tells its own stock, and one that fails keeps nobody waiting', async () => {
  const agents = ['V1', 'V8002001', '888002001'];
  // Three copies of one row that differ only in their agent. The facts are kept by object, not by
  // id, so the copies don't overwrite each other.
  const { standin, asked } = await factsOf(products =>
    agents.map(agentKdvCode => ({ ...(products[6] as Product), agentKdvCode })),
  );
  standin.faults.add({ on: 'hasProductInventory', times: 1, lost: 'request' });
  const facts = await asked();
  expect(standin.sent('hasProductInventory')).toHaveLength(3);
  expect(standin.sent('getPrices')).toHaveLength(0);
  // The fault strikes once and agents are asked in row order, so only the first goes without
  // stock.
  expect(facts.map(told => told?.invQty)).toEqual([undefined, 38, 38]);
  expect(facts.every(told => told?.loadPrice)).toBe(true);
});

test('a price that fails takes away the one before', async () => {
  const { standin, asked } = await factsOf(products => products.slice(1, 2));
  expect(await asked()).toMatchObject([{ price: 2179, loadPrice: true }]);
  standin.faults.add({ on: 'getPrices', refuse: '价格服务繁忙', times: 1 });
  // The price must be told as an explicit undefined. If the field were left out, the merge would
  // keep 2179 from the round before.
  expect(await asked()).toMatchObject([{ price: undefined, loadPrice: false, priceFailed: true }]);
  expect(await asked()).toMatchObject([{ price: 2179, loadPrice: true, priceFailed: false }]);
});
