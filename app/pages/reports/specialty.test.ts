import type { CoreEvaluation } from '../../api/records/figures';
import { functionsIn } from './coreFunctions';
import { completion, yearOnYear } from './performance';
import { monthIn, specialtyReports } from './specialty';

const fridges = { categoryName: '冰箱', categoryCode: 'BX', operatorCode: 'V1' };
const month = {
  thNum: 20,
  ratio: 0.52,
  chain: -0.035,
  grossProfit: 1234.56,
  prossProfitRate: 0.2,
  marketCM: 0.5,
  turnoverRate: 0.25,
  turnoverRate3: 0.5,
  molecule: '4',
};
const plan = {
  year: { taskQuotaYear: 120, quotaYear: 10_000, completionYear: 8520 },
  month: { taskQuota: 10, quota: 50, completion: 1 },
  mx2: [{ ...fridges, taskQuotaYear: 20, quotaYear: 100, completionYear: 50 }],
  mx: [
    { ...fridges, operatorCode: 'V2', quota: 9 },
    { ...fridges, taskQuota: 2, quota: 10_000, completion: 700 },
  ],
};

/** The texts of all tables, row by row. */
const textsOf = (tables: ReturnType<(typeof specialtyReports)[string]['tables']>) =>
  tables.map(({ titleArr, dataArr }) =>
    dataArr.map(row =>
      titleArr.map(({ key, format }) => (format ? format(row[key]) : `${row[key]}`)).join(' '),
    ),
  );

test.each([
  [
    'salesStructure',
    { month, mx: [{ ...fridges, ratio: 0.1 }] },
    [['全品类 20 52% -3.5%', '冰箱 0 10% 0%']],
  ],
  [
    'profit',
    { month, mx: [{ ...fridges, grossProfit: 7 }] },
    [['全品类 1234.6 20.0%', '冰箱 7.0 0.0%']],
  ],
  [
    'coverage',
    monthIn({ '2026-04': {}, '2026-05': { month, mx: [fridges] } }, '202605'),
    [['全品类 50.0% -3.5%', '冰箱 0.0% 0.0%']],
  ],
  ['coverage', monthIn({ '2026-04': { month, mx: [fridges] } }, '202605'), [['全品类 0.0% 0.0%']]],
  [
    'turnoverRate',
    { month, mxZMD: [{ ...fridges, molecule: 1 }] },
    [['全品类 4 25.0% -3.5% 50.0% 0.0%'], ['冰箱 1 0.0% 0.0% 0.0% 0.0%']],
  ],
  [
    'operateDetail',
    plan,
    [['全品类 120 1.00 85.2% 10.00 0.0050 0%', '冰箱 20 0.01 0.5% 2.00 1.00 7%']],
  ],
])(
  'specialtyReports: %s has a row for each category, and a total unless a category was chosen',
  (type, result, expected) => {
    const tables = specialtyReports[type]?.tables;
    expect(textsOf(tables?.(result, true) ?? [])).toEqual(expected);
    expect(textsOf(tables?.(result, false) ?? [])).toEqual(
      expected.map(rows => rows.filter(row => !row.startsWith('全品类'))),
    );
  },
);

test('specialtyReports: operateDetail calculates the progress from the tasks if another page passes the data', () => {
  const tables = specialtyReports.operateDetail?.initialTables({ data: plan }) ?? [];
  expect(textsOf(tables)[0]?.[1]).toBe('冰箱 20 0.01 0.5% 2.00 1.00 50%');
});

test.each([
  [79.94, '79.9%', '#1890FF', -0.04, '-0.0%', '#777777'],
  [79.96, '80.0%', '#777777', -0.2, '-0.2%', '#1890FF'],
  [100, '100.0%', '#FC5260', 0, '-', '#777777'],
])(
  'completion, yearOnYear: the colours depend on the rounded value of %d%%',
  (rate, text, colour, change, changeText, changeColour) => {
    const row = { materialGroupName: '冰箱', completionRate: rate, salesAmountYOY: change };
    const textAndColour = ({ value, colour }: typeof completion) =>
      [value, colour].map(property => typeof property === 'function' && property(row, 0));
    expect(textAndColour(completion)).toEqual([text, colour]);
    expect(textAndColour(yearOnYear('同比'))).toEqual([changeText, changeColour]);
  },
);

test('functionsIn: uses the last entry of each name, and returns nothing without a list', () => {
  const functionEntry = (functionName: string, name: string) => ({
    functionName,
    materialGroupPerformanceList: [{ name }],
  });
  const fallback = { zgjzb: functionEntry('', 'own') };
  const rows = (evaluation: CoreEvaluation) =>
    functionsIn(evaluation).flatMap(({ name, rows }) => rows.map(row => `${name} ${row.name}`));
  expect(
    rows({
      ...fallback,
      evaluationOfIndividualFunctions: [
        functionEntry('销售结构', 'first'),
        functionEntry('增量业务（前置渠道）', 'wide brackets'),
        functionEntry('销售结构', 'second'),
      ],
    }),
  ).toEqual(['销售结构 second', '专供机占比 own']);
  expect(rows(fallback)).toEqual([]);
});
