import { AddedValues, type Check, check, need } from './check';

interface Order {
  store: string;
  lines: number[];
}
const asked: string[] = [];
const checks: Check<Order>[] = [
  need('store', '请选择门店'),
  need('lines', '请选择产品'),
  [
    async order => {
      asked.push(order.store);
      return order.store === 'closed' && `${order.store}已停用`;
    },
    '',
  ],
];

test.each([
  [{ store: ' ', lines: [] }, '请选择门店'],
  [{ store: 'A', lines: [] }, '请选择产品'],
  [{ store: 'closed', lines: [1] }, 'closed已停用'],
])('%j is refused with the first text that applies', async (order, message) => {
  await expect(check(order, checks)).rejects.toThrow(message);
});

test('the back end is asked only once all before it has passed', async () => {
  asked.length = 0;
  await expect(check({ store: 'A', lines: [] }, checks)).rejects.toThrow();
  expect(asked).toEqual([]);
  await check({ store: 'A', lines: [1] }, checks);
  expect(asked).toEqual(['A']);
});

test('the back end is asked about everything together, and answers in the order of the list', async () => {
  const asked: string[] = [];
  const after = (ms: number, name: string, refuses: boolean): Check<Order> => [
    async () => {
      asked.push(name);
      await new Promise(done => setTimeout(done, ms));
      if (refuses) throw new Error(name);
    },
    '',
  ];
  const order = { store: 'A', lines: [1] };
  const slow = [after(20, 'address', true), after(0, 'region', true), need('store', '')] as const;
  await expect(check(order, [...slow])).rejects.toThrow('address');
  expect(asked).toEqual(['address', 'region']);
  // What is missing is told only when all above it has passed.
  const late: Check<Order>[] = [after(0, 'address', true), need('lines', '请选择产品')];
  await expect(check({ ...order, lines: [] }, late)).rejects.toThrow('address');
});

test('what a check has learnt goes on with the values, which stay as they were handed over', async () => {
  const order = Object.freeze({ store: 'A', lines: [1] });
  const learns: Check<Order> = [async () => new AddedValues<Order>({ store: 'B' }), 'never told'];
  expect(await check(order, [learns, need('lines', '请选择产品')])).toEqual({
    ...order,
    store: 'B',
  });
});
