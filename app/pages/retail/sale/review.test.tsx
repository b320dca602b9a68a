import { act, screen } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import type { createWorld } from '../../../../server/standin/world';
import { retailRule } from '../../../../server/standin/world/prices';
import { backend, signIn } from '../../../../test/backend';
import { openScreen } from '../../../../test/openScreen';
import { check } from '../../../components/screen/check';
import { changedValues } from '../../../components/screen/form/fields';
import RetailordersNewTamsel from '../RetailordersNewTamsel';
import { loadMallOrder, loadMissingPrice, outboundField } from './outbound';
import { salePayload } from './salePayload';

type World = ReturnType<typeof createWorld>;

/** An order that the first dealer has to review. */
function findOrder(world: World, source: 'user' | 'O2O') {
  const order = world.orders.find(
    ({ dataSource, sellerId }) => dataSource === source && sellerId === 501,
  );
  if (!order) throw new Error('Nobody has ordered anything');
  return order;
}

test('loadMissingPrice: stops a mall order until its price is loaded', async () => {
  const standin = backend();
  await signIn(standin);
  const refuse = '价格服务繁忙';
  standin.faults.add({ on: 'checkRetailL', refuse, times: 2 });
  const { id, lines } = findOrder(standin.world, 'O2O');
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
  const { id, lines } = findOrder(standin.world, 'O2O');
  const productWithoutRule = standin.world.products.find(product => !retailRule(product).type);
  Object.assign(lines[0] ?? {}, { productId: productWithoutRule?.id, price: 3219 });
  const { outboundLines, unpriced } = await loadMallOrder({ id });
  expect(outboundLines).toMatchObject([{ goods: { price: 3219 } }]);
  expect(unpriced).toBe(false);
});

test("RetailordersNewTamsel: keeps the order's address if the store knows the customer", async () => {
  const params: { id?: number } = {};
  await openScreen(RetailordersNewTamsel, {
    params,
    before({ world }) {
      const order = findOrder(world, 'user');
      params.id = order.id;
      Object.assign(order, { phone: '13900001111', address: '福州南路88号' });
    },
  });
  await screen.findByRole('radio', { name: '女士', checked: true });
  expect(screen.getByLabelText('详细地址').props.value).toBe('福州南路88号');
  // Nothing was entered, so there is no question before the page is left.
  await act(async () => DeviceEventEmitter.emit('hardwareBackPress'));
  expect(screen.queryByText(/已填写的内容将丢失/)).not.toBeOnTheScreen();
});
