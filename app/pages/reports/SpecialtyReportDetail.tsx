/*
 * Shows the specialty store report that the route param `type` picks from `specialtyReports`,
 * which supplies the title, the request and the functions that build the tables. Data handed over
 * by the previous page serve the first load, and later loads send the terms of the filters. A
 * chosen store is sent in three fields, whose values depend on the mark that `loadStores` puts on
 * specialty stores.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { MainApiClient as api, type Option, options } from '../../api';
import {
  choice,
  LoadedCards,
  month,
  ReportFormDetail,
  ReportScreen,
  type Terms,
  useParams,
} from '../../ComponentLibrary';
import { session } from '../../core/store';
import { updateNote } from './days';
import { type InitialData, resultIn, specialtyReports } from './specialty';

const loadGroups = () => options(api.comm_queryAgentOrgnd_GET, {}, { from: 'matklList' });

/** The dealer's distributors, and its own specialty stores. */
async function loadStores(): Promise<Option[]> {
  const { kdvCode } = session();
  const [distributors, shops] = await Promise.all([
    options(api.comm_fxDictKdvCodend_GET),
    options(
      api.report_getExclusiveShopByKdvCodend_POST,
      { kdvCode },
      { name: 'searchTerm', key: 'kdvCode' },
    ),
  ]);
  // Once the two lists are merged, only `isES` tells `storeTerms` which field a store's key
  // belongs in.
  return [...distributors, ...shops.map(shop => ({ ...shop, isES: true }))];
}

/** Distributors and specialty stores are sent in different terms. */
const storeTerms = {
  // A specialty store with the key "A1" gives kdvShopCode "A1" and isShop 1, and a distributor
  // with that key gives reSellCode "A1" and isShop 0. Without a store, both codes are empty and
  // isShop is 0.
  toTerms: ([store]: Option[] = []) => ({
    reSellCode: store?.isES ? '' : (store?.key ?? ''),
    kdvShopCode: store?.isES ? store.key : '',
    isShop: store?.isES ? 1 : 0,
  }),
};

const barOf = (hasStoreFilter?: boolean) => [
  ...(hasStoreFilter ? [choice('门店', 'store', loadStores, storeTerms)] : []),
  choice('品类', 'matklCode', loadGroups),
  month('月份', 'month', {
    initial: () => ({ start: dayjs() }),
    calendar: () => ({ max: dayjs() }),
  }),
];

/** A report on a dealer's specialty stores, with a row for each product category. */
export default function SpecialtyReportDetail() {
  const { type = '', ...params } = useParams<'SpecialtyReportDetail'>();
  // The data from the previous page are shown until the user changes a filter.
  const [initial] = useState<{ pageData?: InitialData }>({ pageData: params.data && params });
  const report = specialtyReports[type];
  if (!report)
    return (
      <ReportScreen title="" bar={[]}>
        {() => null}
      </ReportScreen>
    );
  const { title, hasStoreFilter, initialTables, tables } = report;

  async function load({ month, ...terms }: Terms) {
    const { pageData } = initial;
    // The state object is changed in place, which causes no new render. The handed-over data are
    // thus used once, and the next load asks the back end.
    initial.pageData = undefined;
    if (pageData) return { reportData: initialTables(pageData), allData: resultIn(pageData.data) };
    // "2026-05" becomes "202605".
    const monthCode = `${month}`.replace('-', '');
    const fields = { ...terms, month: monthCode, operatorCode: session().kdvCode };
    const result = await report?.ask(fields);
    // The second argument is true if no single category was chosen.
    return { reportData: tables(result, !terms.matklCode), allData: result };
  }

  return (
    <ReportScreen
      title={title}
      note={() => updateNote('YYYY/MM/DD')}
      bar={barOf(hasStoreFilter)}
      terms={{ matklCode: '', reSellCode: '', kdvShopCode: '', isShop: 0 }}
    >
      {terms => (
        <LoadedCards dependsOn={terms} load={() => load(terms)}>
          {figures => <ReportFormDetail type={type} {...figures} />}
        </LoadedCards>
      )}
    </ReportScreen>
  );
}
