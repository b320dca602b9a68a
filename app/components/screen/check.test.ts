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
])('check: refuses %j with the message of the first fault', async (order, message) => {
  await expect(check(order, checks)).rejects.toThrow(message);
});

test('check: sends requests only after all earlier checks have passed', async () => {
  asked.length = 0;
  await expect(check({ store: 'A', lines: [] }, checks)).rejects.toThrow();
  expect(asked).toEqual([]);
  await check({ store: 'A', lines: [1] }, checks);
  expect(asked).toEqual(['A']);
});

test('check: sends requests in parallel, but reports the first fault in order', async () => {
  const asked: string[] = [];
  const delayed = (ms: number, name: string, refuses: boolean): Check<Order> => [
    async () => {
      asked.push(name);
      await new Promise(done => setTimeout(done, ms));
      if (refuses) throw new Error(name);
    },
    '',
  ];
  const order = { store: 'A', lines: [1] };
  const slow = [
    delayed(20, 'address', true),
    delayed(0, 'region', true),
    need('store', ''),
  ] as const;
  await expect(check(order, [...slow])).rejects.toThrow('address');
  expect(asked).toEqual(['address', 'region']);
  // A missing value is only reported if all earlier checks have passed.
  const delayedFirst: Check<Order>[] = [delayed(0, 'address', true), need('lines', '请选择产品')];
  await expect(check({ ...order, lines: [] }, delayedFirst)).rejects.toThrow('address');
});

test('check: returns the values that a check adds, without changing the original', async () => {
  const order = Object.freeze({ store: 'A', lines: [1] });
  const addsStore: Check<Order> = [
    async () => new AddedValues<Order>({ store: 'B' }),
    'never shown',
  ];
  expect(await check(order, [addsStore, need('lines', '请选择产品')])).toEqual({
    ...order,
    store: 'B',
  });
});
