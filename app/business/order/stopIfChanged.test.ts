import { backend, signIn } from '../../../test/backend';
import { MainApiClient as api, ask } from '../../api';
import { Toast } from '../../core/kit';
import type { Order } from './order';
import type { OrderSpec } from './spec';
import { stopIfChanged } from './stopIfChanged';

test('stopIfChanged: lets the order pass silently when no answer comes', async () => {
  const standin = backend();
  await signIn(standin);
  standin.faults.add({ on: 'directBuyInit', lost: 'request' });
  const failToast = jest.spyOn(Toast, 'fail');
  const loadCurrent = () => ask(api.cart_directBuyInitnd_POST, {}) as never;
  await stopIfChanged(
    { lines: [] } as unknown as Order,
    { loadCurrent } as unknown as OrderSpec<Order>,
  );
  expect(standin.sent('directBuyInit')).toHaveLength(1);
  expect(failToast).not.toHaveBeenCalled();
});
