import type { FilterField, FilterOption } from './fields';
import {
  clearDependents,
  fieldTerms,
  keysToReload,
  missingChoices,
  optionsIn,
} from './linkedFields';

const options: FilterOption[] = [
  { key: 1, name: 'A', value: true },
  { key: 2, name: 'B', value: true },
];
const group = (key: string, name: string, nextKeys: string[], data = options): FilterField => ({
  key,
  name,
  type: 'check',
  data,
  nextRequestKey: nextKeys,
  requestObj: { type: 'kdv', params: { orgId: 'orgId', shopIds: 'shopIds', queryPage: 'app' } },
});
const organisation = group('orgId', '销售组织', ['shopIds', 'matkl']);
const stores = group('shopIds', '门店', ['matkl']);
const materials = group('matkl', '物料组', ['model']);
const models = group('model', '型号', []);
const fields = [organisation, stores, materials, models];

test('clearDependents: removes the options of all dependent fields', () => {
  const cleared = clearDependents(fields, organisation);
  expect(cleared.map(field => field.data?.length)).toEqual([2, 0, 0, 0]);
  expect(keysToReload(cleared, organisation)).toEqual(['shopIds', 'matkl']);
  expect(fieldTerms(cleared, materials)).toEqual({ orgId: '1,2', shopIds: '', queryPage: 'app' });
});

test('missing: returns the names of fields that need a choice first', () => {
  expect(
    missingChoices([group('orgId', '销售组织', ['matkl'], []), stores, materials], materials),
  ).toEqual(['销售组织']);
});

const item = { code: '9', name: '冰箱' };
const option = { key: '9', name: '冰箱' };
test.each([
  [1, { code: '0', data: [item] }, [option]],
  [2, { code: 0, data: [{ params: [item] }] }, [option]],
  [3, { list: [item] }, [option]],
  [1, { code: 0 }, []],
] as const)('optionsIn: reads answers of format %i', (resType, answer, expected) => {
  expect(optionsIn(answer, { type: 'kdv', resType })).toEqual(expected);
});

test('optionsIn: reads dealers with their addresses, and throws refusals', () => {
  const dealer = { customerCode: 'C1', legalPerson: '王', address: '路', customerName: '店' };
  expect(optionsIn({ code: 0, data: [dealer] }, { type: 'dms', resType: 1 })).toEqual([
    { key: 'C1', name: '王', address: '路', customerName: '店' },
  ]);
  expect(() => optionsIn({ code: 1, msg: '无权限' }, { type: 'dms', resType: 1 })).toThrow(
    '无权限',
  );
});
