import type { FilterField, FilterOption } from './fields';
import { emptiedFields, fieldTerms, missing, optionsIn, toAsk } from './linked';

const some: FilterOption[] = [
  { key: 1, name: 'A', value: true },
  { key: 2, name: 'B', value: true },
];
const group = (key: string, name: string, next: string[], data = some): FilterField => ({
  key,
  name,
  type: 'check',
  data,
  nextRequestKey: next,
  requestObj: { type: 'kdv', params: { orgId: 'orgId', shopIds: 'shopIds', queryPage: 'app' } },
});
const organisation = group('orgId', '销售组织', ['shopIds', 'matkl']);
const stores = group('shopIds', '门店', ['matkl']);
const materials = group('matkl', '物料组', ['model']);
const models = group('model', '型号', []);
const fields = [organisation, stores, materials, models];

test('a new choice empties everything below it and asks anew for what hangs on it directly', () => {
  const after = emptiedFields(fields, organisation);
  expect(after.map(field => field.data?.length)).toEqual([2, 0, 0, 0]);
  expect(toAsk(after, organisation)).toEqual(['shopIds', 'matkl']);
  expect(fieldTerms(after, materials)).toEqual({ orgId: '1,2', shopIds: '', queryPage: 'app' });
});

test('a field names what must be chosen before it', () => {
  expect(
    missing([group('orgId', '销售组织', ['matkl'], []), stores, materials], materials),
  ).toEqual(['销售组织']);
});

const item = { code: '9', name: '冰箱' };
const option = { key: '9', name: '冰箱' };
test.each([
  [1, { code: '0', data: [item] }, [option]],
  [2, { code: 0, data: [{ params: [item] }] }, [option]],
  [3, { list: [item] }, [option]],
  [1, { code: 0 }, []],
] as const)('options lie in an answer of form %i', (resType, answer, expected) => {
  expect(optionsIn(answer, { type: 'kdv', resType })).toEqual(expected);
});

test('dealers of the gateway come with their addresses; a refusal is not an empty list', () => {
  const dealer = { customerCode: 'C1', legalPerson: '王', address: '路', customerName: '店' };
  expect(optionsIn({ code: 0, data: [dealer] }, { type: 'dms', resType: 1 })).toEqual([
    { key: 'C1', name: '王', address: '路', customerName: '店' },
  ]);
  expect(() => optionsIn({ code: 1, msg: '无权限' }, { type: 'dms', resType: 1 })).toThrow(
    '无权限',
  );
});
