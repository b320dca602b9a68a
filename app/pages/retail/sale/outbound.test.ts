import type { createWorld } from '../../../../server/standin/world';
import { retailRule } from '../../../../server/standin/world/prices';
import { backend, signIn } from '../../../../test/backend';
import { check } from '../../../components/screen/check';
import { changedValues } from '../../../components/screen/form/fields';
import { loadMallOrder, loadMissingPrice, outboundField } from './outbound';
import { salePayload } from './salePayload';

type World = ReturnType<typeof createWorld>;

/** An order from the mall that the first dealer has to review. */
function findMallOrder(world: World) {
  const order = world.orders.find(
    ({ dataSource, sellerId }) => dataSource === 'O2O' && sellerId === 501,
  );
  if (!order) throw new Error('Nobody has ordered anything');
  return order;
}

test('loadMissingPrice: stops a mall order until its price is loaded', async () => {
  const standin = backend();
  await signIn(standin);
  const refuse = '价格服务繁忙';
  standin.faults.add({ on: 'checkRetailL', refuse, times: 2 });
  const { id, lines } = findMallOrder(standin.world);
  if (lines[0]) lines[0].productId = 30003;
  const sale = await loadMallOrder({ id });
  const [stockOptions] = sale.outboundLines ?? [];
  if (!stockOptions) throw new Error('Nothing was ordered');
  const portions = [{ quantity: 1, stock: { productCode: 1, model: '' } }];
  const changedSale = changedValues([outboundField], sale, {
    outboundLines: [{ ...stockOptions, portions }],
  });
  await expect(check(changedSale, [loadMissingPrice])).rejects.toThrow(refuse);
  const [item] = salePayload(await check(changedSale, [loadMissingPrice]), 'o2o').salesOrderItem;
  expect(item).toMatchObject({ bprice: '2719', amount: '2719.00' });
});

test("loadMallOrder: takes the order's price if the maker has set none", async () => {
  const standin = backend();
  await signIn(standin);
  const { id, lines } = findMallOrder(standin.world);
  const productWithoutRule = standin.world.products.find(product => !retailRule(product).type);
  Object.assign(lines[0] ?? {}, { productId: productWithoutRule?.id, price: 3219 });
  const { outboundLines, unpriced } = await loadMallOrder({ id });
  expect(outboundLines).toMatchObject([{ goods: { price: 3219 } }]);
  expect(unpriced).toBe(false);
});
