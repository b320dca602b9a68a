/*
 * Signs in to the test backend, asks for the facts of the products found, and prints them with the
 * names of the calls made.
 */
import { backend, signIn } from '../../../../test/backend';
import { MainApiClient as api, pages } from '../../../api';
import type { Product } from '../../../api/records/products';
import { askFacts, type Facts } from './facts';

test('debug', async () => {
  const standin = backend();
  await signIn(standin, 'demo');
  const { list } = await pages<object, Product>(api.product_searchnd_POST, {});
  // Facts come through a callback, possibly in several batches, so they are gathered here.
  const told: Facts[] = [];
  await askFacts(list, (_, facts) => told.push(...(facts as Facts[])));
  console.log(
    JSON.stringify(told, null, 1),
    standin.calls.map(c => c.name),
  );
});
