import {
  type CatalogueChoices,
  catalogueTerms,
  fresh,
  isFiltered,
  withCategory,
  withFilter,
  withOrder,
  withOverall,
  withTab,
} from './criteria';

const order = (choices: CatalogueChoices) => {
  const { sortField, sortType } = catalogueTerms(choices);
  return `${sortField} ${sortType}`.trim();
};

test('the list is sorted one way at a time', () => {
  const steps: [(was: CatalogueChoices) => CatalogueChoices, string][] = [
    [was => was, 'scoreOverall desc'],
    [was => withOrder(was, 'sale'), 'sale asc'],
    [was => withOrder(was, 'sale'), 'sale desc'],
    [was => withOrder(was, 'price'), 'price asc'],
    [was => withOverall(was), 'scoreOverall desc'],
    [was => withTab(was, 'new'), 'sale desc'],
    [was => withOrder(was, 'sale'), ''],
    [was => withTab(was, 'all'), 'scoreOverall desc'],
    [was => withOverall(was), ''],
  ];
  let choices = fresh;
  for (const [change, expected] of steps) {
    choices = change(choices);
    expect(order(choices)).toBe(expected);
  }
});

const options = (...names: string[]) => names.map(name => ({ key: name, name }));
const fields = ['orgId', 'type', 'colour', 'key'].map(key => ({ key, name: key }));
const [urgent, routine] = [
  { key: 1, name: '应急采购' },
  { key: 2, name: '常规采购' },
];

test.each([
  [
    { type: options('冰箱', '冷柜'), colour: options('白') },
    { filter: 'type:冰箱,type:冷柜,colour:白,' },
  ],
  [
    { orgId: options('1101', '1102'), key: [routine] },
    { orgId: '1101,1102', purchaseType: 2 },
  ],
  [{ key: [urgent, routine] }, { purchaseType: 3 }],
  [{ type: [], key: [] }, {}],
])('the drawer’s answers %j ask for %j', (answers, asked) => {
  const choices = withFilter(fresh, fields, answers);
  expect(catalogueTerms(choices, 'BCD')).toMatchObject({
    keyword: 'BCD',
    filter: '',
    orgId: '',
    purchaseType: '',
    ...asked,
  });
  expect(isFiltered(choices)).toBe(Object.keys(asked).length > 0);
  expect(withCategory({ ...choices, group: 'BX' }, 204)).toEqual({ ...fresh, category: 204 });
});
