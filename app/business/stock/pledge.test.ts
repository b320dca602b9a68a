import { backend, signIn } from '../../../test/backend';
import { loadPledge } from './pledge';

test('loadPledge: waits no more than ten seconds', async () => {
  const standin = backend();
  await signIn(standin);
  standin.faults.add({ on: 'queryDeliveryAmountFind', delay: 60_000 });
  jest.useFakeTimers();
  const pledge = loadPledge();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await Promise.race([pledge, 'waiting'])).toEqual({ pledged: false, agreed: true });
});
