import { cardsOf, changedValues, cleaned, type Field } from './fields';

interface Store {
  province?: string;
  city?: string;
  district?: string;
  name?: string;
}
const fields: Field<Store>[] = [
  { label: '省', key: 'province', kind: 'text', clears: ['city'] },
  { label: '市', key: 'city', kind: 'text', clears: ['district'] },
  { label: '区', key: 'district', kind: 'text' },
];
const store = { province: '浙江', city: '杭州', district: '西湖', name: '一店' };

test('a change clears all that was chosen for the former value, down to the last level', () => {
  expect(changedValues(fields, store, { province: '江苏' })).toEqual({
    province: '江苏',
    name: '一店',
  });
  expect(changedValues(fields, store, { province: '浙江' })).toEqual(store);
  expect(changedValues(fields, store, { province: '江苏', city: '南京' })).toEqual({
    province: '江苏',
    city: '南京',
    name: '一店',
  });
});

test.each([
  ['amount', '1,2a.345.6', '12.34'],
  ['amount', '.5', '.5'],
  ['amount', '１２。５', '12.5'],
  ['phone', '138 0000-1111', '13800001111'],
  ['text', 'A-1.5', 'A-1.5'],
  ['amount', '0.1255', '0.1255', 4],
])('%s keeps of %s only %s', (kind, typed, kept, ...[places]: number[]) => {
  expect(cleaned(kind, typed, places)).toBe(kept);
});

test('a choice brings what belongs to it, also into fields that hang on each other', () => {
  interface Delivery {
    shop?: { key: number | string; name: string; street: string };
    region?: string;
    street?: string;
  }
  const shop = (key: number | string) => ({ key, name: '', street: `${key}号` });
  const delivery: Field<Delivery>[] = [
    {
      label: '门店',
      key: 'shop',
      kind: 'choice',
      options: [],
      fills: now => ({ region: `${now.shop?.key}`, street: now.shop?.street }),
    },
    { section: '收货信息', label: '地区', key: 'region', kind: 'text', clears: ['street'] },
    { label: '地址', key: 'street', kind: 'text', shown: ({ region }) => region },
  ];
  const first = changedValues(delivery, {}, { shop: shop(1) });
  expect(first).toEqual({ shop: shop(1), region: '1', street: '1号' });
  const typed = { ...first, street: '后门' };
  expect(changedValues(delivery, typed, { shop: shop(1) }).street).toBe('后门');
  expect(changedValues(delivery, typed, { shop: shop('1') }).street).toBe('后门');
  expect(changedValues(delivery, typed, { region: '2' }).street).toBeUndefined();

  const cards = (values: Delivery) =>
    cardsOf(delivery, values).map(({ title, fields }) => [title, fields.length]);
  expect(cards({})).toEqual([
    [undefined, 1],
    ['收货信息', 1],
  ]);
  expect(cards(first)).toEqual([
    [undefined, 1],
    ['收货信息', 2],
  ]);
});
