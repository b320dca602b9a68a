import dayjs from 'dayjs';
import { createStandin } from './';
import { clientOf } from './testClient';

const add = (figures: number[]) => figures.reduce((total, figure) => total + figure, 0);
type Row = Record<string, number>;

test.each([
  ['retail', 'salesCurrDateReport', 'retail', 'salesRetailAmount'],
  ['normal', 'salesCurrDateNormalReport', 'total', 'salesNormalAmount'],
])('reports of %s sales: have the same totals as the home page', async (...names) => {
  // The third name is a prefix: "retail" makes the field retailAmount.
  const [documentType, summary, total, card] = names;
  const agent = clientOf(createStandin(), 'agent');
  // Gives the first day of this month and today, joined below as in "2024-05-01_2024-05-17".
  const date = ['month', 'day'].map(unit =>
    dayjs()
      .startOf(unit as 'day')
      .format('YYYY-MM-DD'),
  );
  const terms = { documentType, date: date.join('_') };

  const { report } = await agent.dms(summary, { terms });
  const { data } = await agent.dms('salesCategoryMouthReport', { terms });
  const [month]: Row[] = data.reportAmount;
  // Without the total and the date, the rest of the row is one figure for each category. A missing
  // row gives 0 and fails the next check.
  const { totalAmount = 0, date: _, ...categories } = month ?? {};
  expect(totalAmount).toBeGreaterThan(0);
  expect(add(Object.values(categories))).toBeCloseTo(totalAmount);
  expect(report[`${total}Amount`]).toBeCloseTo(totalAmount);
  const home = await agent.dms('homepageSalesReport');
  // The home page counts single units, the reports ten thousands: 25,000 there is 2.5 here.
  expect(home.report[card].count / 10_000).toBeCloseTo(totalAmount);
});

test('reports of areas and visits: have the same totals as the home page', async () => {
  const demo = clientOf(createStandin());
  const home = await demo.get('/evaluation/findOperationCenter/distributeNetwork.nd');
  const { marketCoverage, monthRun } = home.data.distributeNetworkDevelopMaintain;
  const sum = async (path: string, field: string) => {
    const { list }: { list: Row[] } = await demo.get(`/fast/userReport/${path}.nd`, {
      dataDate: dayjs().format('YYYY-MM'),
    });
    return add(list.map(row => row[field] ?? 0));
  };
  expect(await sum('reportFuGaiLvDetail', 'coverageNum')).toBe(marketCoverage.coverageNum);
  expect(await sum('reportPaoDongLvDetail', 'sinkRunNum')).toBe(monthRun.sinkRunNum);
});
