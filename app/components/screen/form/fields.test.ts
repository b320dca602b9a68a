import { faultIn } from '../check';
import { checksOf } from './checks';
import { cardsOf, changedValues, cleanInput, type Field } from './fields';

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

test('changedValues: clears dependent fields on all levels', () => {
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
  ['digits', '2.5m', '2.5'],
  ['phone', '138 0000-1111', '13800001111'],
  ['phone', '+86 138 0000 1111', '13800001111'],
  ['text', 'A-1.5', 'A-1.5'],
  ['amount', '0.1255', '0.1255', 4],
])('cleanInput (%s): %s becomes %s', (kind, typed, cleanText, ...[places]: number[]) => {
  expect(cleanInput(kind, typed, places)).toBe(cleanText);
});

test('checksOf: lead to the field with the fault', () => {
  const isEmpty = () => true;
  const fields: Field<{ groups: string; phone: string }>[] = [
    { kind: 'block', key: 'groups', rules: [[isEmpty, '物料组不能为空']], draw: () => null },
    { kind: 'phone', key: 'phone', label: '手机', rules: [[isEmpty, '', 'groups']] },
  ];
  const checks = checksOf(cardsOf(fields, { groups: '', phone: '' }));
  expect(checks.map(([, , field]) => field)).toEqual(['groups', 'groups']);
});

test('checksOf: refuse decimals in whole numbers', async () => {
  const fields: Field<{ metres?: string | number }>[] = [
    { kind: 'digits', key: 'metres', label: '米数' },
  ];
  const faults = ['2.5', '2.', '3', '3.00', 3, undefined].map(metres =>
    faultIn({ metres }, checksOf(cardsOf(fields, { metres }))),
  );
  const message = '米数请输入整数';
  expect(await Promise.all(faults)).toEqual([message, message, ...Array(4).fill(undefined)]);
});

test('changedValues: fills in fields that depend on each other', () => {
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
      fills: values => ({ region: `${values.shop?.key}`, street: values.shop?.street }),
    },
    { section: '收货信息', label: '地区', key: 'region', kind: 'text', clears: ['street'] },
    { label: '地址', key: 'street', kind: 'text', shown: ({ region }) => region },
  ];
  const filled = changedValues(delivery, {}, { shop: shop(1) });
  expect(filled).toEqual({ shop: shop(1), region: '1', street: '1号' });
  const edited = { ...filled, street: '后门' };
  expect(changedValues(delivery, edited, { shop: shop(1) }).street).toBe('后门');
  expect(changedValues(delivery, edited, { shop: shop('1') }).street).toBe('后门');
  expect(changedValues(delivery, edited, { region: '2' }).street).toBeUndefined();

  const cards = (values: Delivery) =>
    cardsOf(delivery, values).map(({ title, fields }) => [title, fields.length]);
  expect(cards({})).toEqual([
    [undefined, 1],
    ['收货信息', 1],
  ]);
  expect(cards(filled)).toEqual([
    [undefined, 1],
    ['收货信息', 2],
  ]);
});
