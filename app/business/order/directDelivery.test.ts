import { backend, signIn } from '../../../test/backend';
import { loadDirectDelivery } from './directDelivery';

test('loadDirectDelivery: works without sales, which the gateway refuses to list if there are none', async () => {
  const standin = backend();
  await signIn(standin);
  const { code = '' } =
    standin.world.orders.find(
      ({ customerId, deliveryCode }) => customerId === 501 && deliveryCode === '04',
    ) ?? {};
  const load = () => loadDirectDelivery({ type: 1, ids: [], charged: false, code });
  expect((await load()).sales).toHaveLength(1);
  standin.faults.add({ on: 'findSalesOrderByBhoOrder', refuse: '暂无数据' });
  expect((await load()).sales).toEqual([]);
});
