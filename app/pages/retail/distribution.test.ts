import { backend, signIn } from '../../../test/backend';
import { beginDistribution, loadForCustomer } from './distribution';

const stock = { productCode: 30003, model: 'XQG80-LY1', orgCode: '6516' };
const line = { stock, quantity: 2, price: '2700.00', standardPrice: 1 };

test("loadForCustomer: loads the customer's prices, and selects an address", async () => {
  const standin = backend();
  await signIn(standin, 'agent');
  const [{ kdvCode: customerKdvCode = '', customerCode = '', customerName = '' } = {}] =
    standin.world.customers.filter(({ parentKdvCode }) => parentKdvCode);
  const customer = { customerCode, customerName, customerKdvCode };
  const order = { ...(await beginDistribution()), customer, lines: [line] };
  standin.faults.add({ on: 'changeDistributionAddressByCode', refuse: '系统繁忙' });
  const changes = await loadForCustomer(order);
  expect(standin.sent('fxPrice')[0]?.fields).toMatchObject({ kdvCode: customerKdvCode });
  expect(changes.lines).toEqual([{ ...line, standardPrice: expect.any(Number) }]);
  expect(changes.lines?.[0]?.standardPrice).toBeGreaterThan(1);
  expect(changes.address).toEqual(changes.addresses?.[0]);
  expect(changes.address).toBeTruthy();
});
