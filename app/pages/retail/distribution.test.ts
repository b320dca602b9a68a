import { backend, signIn } from '../../../test/backend';
import * as popups from '../../core/popups/askPage';
import { beginDistribution, loadForCustomer, pickDistributionGoods } from './distribution';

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

test("pickDistributionGoods: takes the line's quantity, but not the end user's price", async () => {
  jest.spyOn(popups, 'visitPage').mockImplementation(async (_, { custname } = {}) => {
    (custname as (row: object, price: number) => void)({ ...stock, xsjg: 2999 }, 2);
  });
  const customer = { customerCode: '888003001', customerName: '胶州惠民电器商行' };
  await signIn(backend(), 'agent');
  const order = { ...(await beginDistribution()), customer };
  expect(await pickDistributionGoods(order)).toMatchObject([{ quantity: 1, price: '' }]);

  const other = { ...line, quantity: 3, stock: { ...stock, productCode: 30004 } };
  const merged = await pickDistributionGoods({ ...order, lines: [line, other] }, other);
  expect(merged).toMatchObject([{ quantity: 5 }]);
});
