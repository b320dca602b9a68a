import dayjs from 'dayjs';
import { check } from '../../components/screen/check';
import { daysNotPast, lacksPhone, lacksPrice, wrongPhone } from './checks';
import { lacksRemark } from './makerChecks';
import { createOrder, type Order } from './order';

const line = { id: 1, productId: 30_002, orgId: 1102, name: 'XQG80', price: 10, quantity: 2 };

test('lacksRemark: requires a remark only if the maker is known to need one', async () => {
  const emptyOrder = createOrder<Order>({ lines: [line], lists: {}, methods: [] });
  const order = { ...emptyOrder, orgId: 1103, matklId: 204, useRebate: true };
  for (const needsRemark of [undefined, false])
    await check({ ...order, needsRemark }, [lacksRemark]);
  await expect(check({ ...order, needsRemark: true }, [lacksRemark])).rejects.toThrow(
    '订单备注必填',
  );
});

test('lacksPrice: refuses ordered lines without a price', async () => {
  const order = (price: number, quantity = 2) => ({ lines: [{ ...line, price, quantity }] });
  await check(order(0), [lacksPrice]);
  await check(order(Number.NaN, 0), [lacksPrice]);
  await expect(check(order(Number.NaN), [lacksPrice])).rejects.toThrow('【XQG80】暂无价格');
});

test.each([
  ['refuses last week', -7, 0, '要求到货周已过'],
  ['accepts a week that ends today', -6, 0, undefined],
  ['refuses yesterday', 0, -1, '期望送货日期已过'],
  ['accepts an order without a date', undefined, undefined, undefined],
])('daysNotPast: %s', async (_, weekBegins, requestedDay, refusal) => {
  const dayIn = (days?: number) =>
    days === undefined ? '' : dayjs().add(days, 'day').format('YYYY-MM-DD');
  const week = { key: dayIn(weekBegins), name: '' };
  const result = check({ day: dayIn(requestedDay), chosen: { week } } as Order, daysNotPast);
  if (refusal) await expect(result).rejects.toThrow(refusal);
  else await result;
});

test("createOrder: accepts phone numbers that aren't strings", async () => {
  const order = (phone: unknown) => {
    const address = [{ key: 1, name: '1号库', contactPersonTel: phone as string }];
    return createOrder<Order>({ lines: [], lists: { address }, methods: [] });
  };
  await check(order(13900000001), [lacksPhone, wrongPhone]);
  await expect(check(order(139), [lacksPhone, wrongPhone])).rejects.toThrow('联系方式格式不正确!');
});
