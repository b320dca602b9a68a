/*
 * Opens report pages with `openScreen`, operates their filters, and checks both the texts on the
 * screen and the requests that were sent. `standin.sent` finds requests by a part of their name
 * and lists them in the order of sending, so the tests can count them or compare the latest
 * fields. A test can add a fault in `before`, so that it already applies to the first request.
 * Pages load asynchronously, so most checks wait for a text or a count first.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import PickupDetail from './PickupDetail';
import PurchaseReport from './PurchaseReport';
import Repertoryreport from './Repertoryreport';
import ReportFormDetails from './ReportFormDetails';
import SpecialtyReportDetail from './SpecialtyReportDetail';
import StoreSalesReport from './StoreSalesReport';

/**
 * Opens a filter by its title and picks an option. The option is awaited, because it appears only
 * after the filter has opened.
 */
async function choose(criterion: string, option: string) {
  await press(criterion);
  fireEvent.press(await screen.findByRole('radio', { name: option }));
}

test('StoreSalesReport: each card reloads only if its own terms change, or after a failure', async () => {
  const { standin } = await openScreen(StoreSalesReport, {
    // The fault applies to one request only, so the retry further down succeeds.
    before: ({ faults }) =>
      faults.add({ on: 'salesCurrDateReport', refuse: '报表维护中', times: 1 }),
  });
  const requestCounts = () =>
    ['CurrDate', 'CategoryScale', 'CategoryMouth'].map(name => standin.sent(name).length);
  await screen.findByText('报表维护中');
  expect(screen.getAllByText('--')).toHaveLength(2);
  await press('重试');
  await waitFor(() => expect(!!screen.queryByText('--')).toBe(false));
  // The retry repeats only the request that failed: the totals were requested twice, the shares
  // and the charts once.
  expect(requestCounts()).toEqual([2, 1, 1]);

  // The material group belongs to the totals alone, so only the first count rises.
  await choose('物料组', '空调');
  await waitFor(() => expect(requestCounts()).toEqual([3, 1, 1]));
  // The group is sent as "KT" rather than by its name. The default period is joined by "_" and
  // runs from 30 days ago to yesterday.
  expect(standin.sent('salesCurrDateReport').at(-1)?.fields.terms).toEqual({
    date: [30, 1].map(days => dayjs().subtract(days, 'day').format('YYYY-MM-DD')).join('_'),
    documentType: 'retail',
    materialGroupCode: 'KT',
    storeCode: '',
  });
  // The store is part of the terms of all three parts, so each count rises by one.
  await choose('门店', '海岚电器黄岛店');
  await waitFor(() => expect(requestCounts()).toEqual([4, 2, 2]));
});

test('PurchaseReport: sends its filters as lists, which are empty for "all"', async () => {
  const { standin } = await openScreen(PurchaseReport);
  await screen.findByText('采购概览');
  // One round consists of four requests, one for each endpoint, so the last four belong to the
  // latest filters.
  const latestFields = () =>
    standin
      .sent('custCgReportDay')
      .slice(-4)
      .map(({ fields }) => fields);
  const days = { start: expect.any(String), end: expect.any(String) };
  await waitFor(() => expect(latestFields()).toHaveLength(4));
  for (const fields of latestFields())
    expect(fields).toMatchObject({ ...days, matklIds: [], dataTypes: [] });
  await choose('采购类型', '常规采购');
  // The second round must be complete before its fields are compared, or the last four requests
  // would include some of the first round.
  await waitFor(() => expect(standin.sent('custCgReportDay')).toHaveLength(8));
  for (const fields of latestFields())
    expect(fields).toMatchObject({ ...days, matklIds: [], dataTypes: [2] });
});

test("Repertoryreport: sends the dealer's account, and shows the turnover days", async () => {
  const { standin } = await openScreen(Repertoryreport, { account: 'demo01' });
  expect((await screen.findAllByText(/^\d+$/)).length).toBeGreaterThan(30);
  // The page is opened by demo01, but all three account fields must contain the dealer's code.
  const dealer = { kdvCode: 'V8001001', account: 'V8001001', userAccount: 'V8001001' };
  for (const name of ['invCurrMonth', 'invChangeEveryday', 'findBaseData'])
    expect(standin.sent(name)[0]?.fields).toMatchObject(dealer);
});

// The cases cover three forms of the month: without a hyphen, as a period from January to the
// current month, and with a hyphen.
test.each([
  ['1', 'findDistributeNetworkIncrease', { queryTime: dayjs().format('YYYYMM') }],
  [
    '2',
    'findSalesStructure',
    {
      queryTimeStart: dayjs().format('YYYY-01'),
      queryTimeEnd: dayjs().format('YYYY-MM'),
      categoryCode: '',
    },
  ],
  ['9', 'reportFuGaiLvDetail', { dataDate: dayjs().format('YYYY-MM') }],
])(
  'ReportFormDetails: indicator %s sends its months in the right format',
  async (type, name, fields) => {
    const { standin } = await openScreen(ReportFormDetails, { params: { type } });
    // Until the request is sent, the fields are undefined and the comparison fails, so waitFor
    // repeats it.
    await waitFor(() => expect(standin.sent(name)[0]?.fields).toMatchObject(fields));
  },
);

test('PickupDetail: keeps the chosen year while a month is shown', async () => {
  const year = dayjs().subtract(1, 'year').format('YYYY');
  const { standin } = await openScreen(PickupDetail, {
    params: { selectType: 2, selectDate: year },
    // Only the first request, which is for the year, is refused.
    before: ({ faults }) =>
      faults.add({ on: 'findComprehensiveEvaluationNew', refuse: '指标计算中', times: 1 }),
  });
  await screen.findByText('指标计算中');
  // A failed request must not look like a report without figures.
  expect(screen.queryByText('暂无数据')).not.toBeOnTheScreen();
  // Switching to the month and back must bring back last year, which was passed in the params, and
  // not the current year.
  await press('月报');
  await screen.findByText('提货总额完成情况');
  await press('年报');
  await screen.findByText(`${year}年`);
  await screen.findByText('提货总额完成情况');
  const requests = standin.sent('findComprehensiveEvaluationNew').map(({ fields }) => fields);
  // The month shown by default is that of yesterday, so on the first day of a month it is the
  // previous month.
  expect(requests.slice(0, 2)).toMatchObject([
    { queryTime: year, type: 'year' },
    { queryTime: dayjs().subtract(1, 'day').format('YYYY-MM'), type: 'month' },
  ]);
  await waitFor(() => expect(standin.sent('saveLog').length).toBeGreaterThan(1));
});

test("SpecialtyReportDetail: shows the previous page's data until a filter changes", async () => {
  const { standin } = await openScreen(SpecialtyReportDetail, {
    account: 'agent',
    params: { type: 'salesStructure', data: [{ title: '冰箱', a: 77, b: '52.0', c: -3 }] },
  });
  await screen.findByText('77');
  // The row came from the params, so no request may have been sent yet.
  expect(standin.sent('productSalesStructure')).toEqual([]);
  const shop = standin.world.stores.find(
    ({ isExclusiveShop, customerId }) => isExclusiveShop && customerId === 502,
  );
  // The chosen shop is a specialty store, so its code is expected in `kdvShopCode` and
  // `reSellCode` stays empty.
  await choose('门店', shop?.name ?? '');
  await waitFor(() =>
    expect(standin.sent('productSalesStructure')[0]?.fields).toMatchObject({
      reSellCode: '',
      kdvShopCode: shop?.kdvCode,
      isShop: 1,
      matklCode: '',
      month: dayjs().format('YYYYMM'),
    }),
  );
  await screen.findByText('全品类');
});

test('SpecialtyReportDetail: loads the margin of all stores, because it has no store filter', async () => {
  // The params contain no data, so the first load already asks the back end.
  const { standin } = await openScreen(SpecialtyReportDetail, {
    account: 'agent',
    params: { type: 'profit' },
  });
  await screen.findByText('全品类');
  expect(standin.sent('grossProfitRate')[0]?.fields).toMatchObject({
    reSellCode: '',
    kdvShopCode: '',
    isShop: 0,
    matklCode: '',
  });
});
