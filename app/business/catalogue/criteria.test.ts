/*
 * Tests how the choices change and which search terms come out of them. The first test carries one
 * set of choices through a chain of sort changes; the second turns answers from the filter drawer
 * into terms, and then checks that a new category clears them.
 */
import {
  type CatalogueChoices,
  catalogueTerms,
  initialChoices,
  isFiltered,
  withCategory,
  withFilter,
  withOrder,
  withOverall,
  withTab,
} from './criteria';

/**
 * Joins field and direction into one string. The trim turns the lone space of an unsorted list
 * into '', which the steps expect.
 */
const sortingOf = (choices: CatalogueChoices) => {
  const { sortField, sortType } = catalogueTerms(choices);
  return `${sortField} ${sortType}`.trim();
};

test('withOrder, withOverall, withTab: keep one sort order at a time', () => {
  // Each step starts from the result of the one before, so their order matters. The tab 'new'
  // starts with 'sale desc', for example, and that is why the next press on sale gives '' and not
  // 'sale asc'.
  const steps: [(previous: CatalogueChoices) => CatalogueChoices, string][] = [
    [previous => previous, 'scoreOverall desc'],
    [previous => withOrder(previous, 'sale'), 'sale asc'],
    [previous => withOrder(previous, 'sale'), 'sale desc'],
    [previous => withOrder(previous, 'price'), 'price asc'],
    [previous => withOverall(previous), 'scoreOverall desc'],
    [previous => withTab(previous, 'new'), 'sale desc'],
    [previous => withOrder(previous, 'sale'), ''],
    [previous => withTab(previous, 'all'), 'scoreOverall desc'],
    [previous => withOverall(previous), ''],
  ];
  let choices = initialChoices;
  for (const [change, expected] of steps) {
    choices = change(choices);
    expect(sortingOf(choices)).toBe(expected);
  }
});

const options = (...names: string[]) => names.map(name => ({ key: name, name }));
/**
 * Includes orgId and key to prove that they stay out of the property string and become terms of
 * their own.
 */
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
])('withFilter: turns the answers %j into the terms %j', (answers, terms) => {
  const choices = withFilter(initialChoices, fields, answers);
  // The spread comes last, so a term that a case doesn't name must be empty. The empty answers of
  // the last case thus have to leave every filter term blank.
  expect(catalogueTerms(choices, 'BCD')).toMatchObject({
    keyword: 'BCD',
    filter: '',
    orgId: '',
    purchaseType: '',
    ...terms,
  });
  expect(isFiltered(choices)).toBe(Object.keys(terms).length > 0);
  expect(withCategory({ ...choices, group: 'BX' }, 204)).toEqual({
    ...initialChoices,
    category: 204,
  });
});
