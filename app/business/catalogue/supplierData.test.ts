import { moveStock } from '../../../server/standin/world/stock';
import { backend, signIn } from '../../../test/backend';
import { MainApiClient as api, pages } from '../../api';
import type { Product } from '../../api/records/products';
import type { PageOf } from '../../core/frames/usePages';
import { requestSupplierData, type SupplierData } from './supplierData';

/**
 * Rows may be replaced or cut down here, but only before the first load; all loads of one test
 * share the same rows.
 */
async function setUp(change: (products: Product[]) => Product[] = rows => rows) {
  const standin = backend();
  await signIn(standin);
  const receipt = { transactionType: '采购入库', stvNum: '' };
  const addStock = (productId: number, quantity: number, wmrWarehouse: string, dealer: number) =>
    moveStock(standin.world, dealer, [{ productId, quantity, wmrWarehouse }], receipt);
  addStock(30002, 7, '700101', 501);
  addStock(30007, 38, '700201', 502);
  addStock(30007, 19, 'TC3702', 502);
  const { list }: PageOf<Product> = await pages(api.product_searchnd_POST, {});
  const products = change(list);
  // Lives outside load on purpose: data from an earlier load stays, which lets a test see whether
  // a later failure removes it.
  const received = new Map<Product, SupplierData>();
  const load = async () => {
    standin.calls.length = 0;
    await requestSupplierData(products, (rows, data) => {
      // One product is delivered several times, with other fields each time, so new data is spread
      // over the old.
      for (const [index, product] of rows.entries())
        received.set(product, { ...received.get(product), ...data[index] });
    });
    return products.map(product => received.get(product));
  };
  return { standin, load };
}

test('requestSupplierData: sends one price request to the maker, and one for all agents', async () => {
  const { standin, load } = await setUp();
  const received = await load();
  expect(received[1]).toMatchObject({ price: 2179, inventory: 37, myNum: 7, isShowRebate: false });
  expect(received[6]).toMatchObject({
    price: 2765,
    fxRetailPrice: 3319,
    invQty: 38,
    wmrInvQty: 19,
  });
  const counts = ['fxPrice', 'getPrices', 'batchAndCache', 'getStocks', 'hasProductInventory'];
  // Stock is requested once per distinct agent code, and the maker's rows share the empty code.
  // The two hasProductInventory requests are therefore one for that code and one for an agent.
  expect(counts.map(name => standin.sent(name).length)).toEqual([1, 1, 2, 1, 2]);
});

test('requestSupplierData: asks each agent for its stock, and goes on if one fails', async () => {
  const agents = ['V1', 'V8002001', '888002001'];
  const { standin, load } = await setUp(products =>
    agents.map(agentKdvCode => ({ ...(products[6] as Product), agentKdvCode })),
  );
  standin.faults.add({ on: 'hasProductInventory', times: 1, lost: 'request' });
  const received = await load();
  expect(standin.sent('hasProductInventory')).toHaveLength(3);
  // None of the three rows is the maker's, and an empty group of products sends no price request.
  expect(standin.sent('getPrices')).toHaveLength(0);
  expect(received.map(data => data?.invQty)).toEqual([undefined, 38, 38]);
  // Prices don't depend on stocks, so even the agent whose stock request was lost has its price.
  expect(received.every(data => data?.loadPrice)).toBe(true);
});

test('requestSupplierData: removes the previous price when a new request fails', async () => {
  // Keeps only the row at index 1, one of the maker's, whose price comes from getPrices, the
  // request that is refused below.
  const { standin, load } = await setUp(products => products.slice(1, 2));
  expect(await load()).toMatchObject([{ price: 2179, loadPrice: true }]);
  standin.faults.add({ on: 'getPrices', refuse: '价格服务繁忙', times: 1 });
  expect(await load()).toMatchObject([{ price: undefined, loadPrice: false, priceFailed: true }]);
  // The refusal was for one request only, so a further load brings the price back and resets
  // priceFailed.
  expect(await load()).toMatchObject([{ price: 2179, loadPrice: true, priceFailed: false }]);
});
