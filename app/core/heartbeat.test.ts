import '../api';
import { backend, signIn } from '../../test/backend';
import { startHeartbeat } from './heartbeat';
import { Toast } from './kit';

test('startHeartbeat: shows no messages without a network', async () => {
  const standin = backend();
  await signIn(standin);
  standin.faults.add({ on: '', lost: 'request' });
  const showFailure = jest.spyOn(Toast, 'fail');
  jest.useFakeTimers();
  const stop = startHeartbeat();
  await jest.advanceTimersByTimeAsync(61_000);
  stop();
  jest.useRealTimers();
  await new Promise(done => setTimeout(done, 50));
  expect(standin.sent('menu/list').length).toBeGreaterThan(0);
  expect(showFailure).not.toHaveBeenCalled();
});
