import { backend, signIn } from '../../../test/backend';
import { MainApiClient as api, ask } from '../../api';
import { Toast } from '../../core/kit';
import type { Order } from './order';
import type { OrderSpec } from './spec';
import { stopIfChanged } from './stopIfChanged';

test('stopIfChanged: lets the order pass in silence when no answer comes', async () => {
  const standin = backend();
  await signIn(standin);
  standin.faults.add({ on: 'directBuyInit', lost: 'request' });
  const tell = jest.spyOn(Toast, 'fail');
  const present = () => ask(api.cart_directBuyInitnd_POST, {}) as never;
  await stopIfChanged(
    { lines: [] } as unknown as Order,
    { present } as unknown as OrderSpec<Order>,
  );
  expect(standin.sent('directBuyInit')).toHaveLength(1);
  expect(tell).not.toHaveBeenCalled();
});
