import { screen } from '@testing-library/react-native';
import type { createWorld } from '../../../../server/standin/world';
import { backend, signIn } from '../../../../test/backend';
import { openScreen } from '../../../../test/openScreen';
import { check } from '../../../components/screen/check';
import { changedValues } from '../../../components/screen/form/fields';
import RetailordersNewTamsel from '../RetailordersNewTamsel';
import { mallOrder, priced, servedField } from './outbound';
import { recordOf } from './record';

type World = ReturnType<typeof createWorld>;

/** What reached the first dealer from elsewhere. */
function orderFrom(world: World, source: 'user' | 'O2O') {
  const found = world.orders.find(
    ({ dataSource, sellerId }) => dataSource === source && sellerId === 501,
  );
  if (!found) throw new Error('Nobody has ordered anything');
  return found;
}

test('what the mall has sold leaves at its price, or not at all', async () => {
  const standin = backend();
  await signIn(standin);
  const refuse = '价格服务繁忙';
  standin.faults.add({ on: 'checkRetailL', refuse, times: 2 });
  const { id, lines } = orderFrom(standin.world, 'O2O');
  if (lines[0]) lines[0].productId = 30003;
  const sale = await mallOrder({ id });
  const [place] = sale.served ?? [];
  if (!place) throw new Error('Nothing was ordered');
  const portions = [{ quantity: 1, stock: { productCode: 1, model: '' } }];
  const filled = changedValues([servedField], sale, { served: [{ ...place, portions }] });
  await expect(check(filled, [priced])).rejects.toThrow(refuse);
  const [item] = recordOf(await check(filled, [priced]), 'o2o').salesOrderItem;
  expect(item).toMatchObject({ bprice: '2719', amount: '2719.00' });
});

test("a consumer's order goes to where the consumer wants it, not to where the store knows him", async () => {
  const params: { id?: number } = {};
  await openScreen(RetailordersNewTamsel, {
    params,
    before({ world }) {
      const order = orderFrom(world, 'user');
      params.id = order.id;
      Object.assign(order, { phone: '13900001111', address: '福州南路88号' });
    },
  });
  await screen.findByRole('radio', { name: '女士', checked: true });
  expect(screen.getByLabelText('详细地址').props.value).toBe('福州南路88号');
});
