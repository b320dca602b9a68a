import { backend, signIn } from '../../../test/backend';
import { beginDistribution, knownOf } from './distribution';

const stock = { productCode: 30003, model: 'XQG80-LY1', orgCode: '6516' };
const line = { stock, quantity: 2, price: '2700.00', standardPrice: 1 };

test('another customer gets prices of its own, and goes to an address that is at hand', async () => {
  const standin = backend();
  await signIn(standin, 'agent');
  const [{ kdvCode: customerKdvCode = '', customerCode = '', customerName = '' } = {}] =
    standin.world.customers.filter(({ parentKdvCode }) => parentKdvCode);
  const customer = { customerCode, customerName, customerKdvCode };
  const order = { ...(await beginDistribution()), customer, lines: [line] };
  standin.faults.add({ on: 'changeDistributionAddressByCode', refuse: '系统繁忙' });
  const known = await knownOf(order);
  expect(standin.sent('fxPrice')[0]?.fields).toMatchObject({ kdvCode: customerKdvCode });
  expect(known.lines).toEqual([{ ...line, standardPrice: expect.any(Number) }]);
  expect(known.lines?.[0]?.standardPrice).toBeGreaterThan(1);
  expect(known.address).toEqual(known.addresses?.[0]);
  expect(known.address).toBeTruthy();
});
