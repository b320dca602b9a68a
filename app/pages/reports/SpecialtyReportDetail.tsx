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
import { upTo } from './days';
import { type Handed, resultIn, specialtyReports } from './specialty';

const groups = () => options(api.comm_queryAgentOrgnd_GET, {}, { from: 'matklList' });

/** Whom the dealer sells to, and its own specialty stores. */
async function stores(): Promise<Option[]> {
  const { kdvCode } = session();
  const [distributors, shops] = await Promise.all([
    options(api.comm_fxDictKdvCodend_GET),
    options(
      api.report_getExclusiveShopByKdvCodend_POST,
      { kdvCode },
      { name: 'searchTerm', key: 'kdvCode' },
    ),
  ]);
  return [...distributors, ...shops.map(shop => ({ ...shop, isES: true }))];
}

/** Each kind has a term of its own. */
const storeTerms = {
  write: ([store]: Option[] = []) => ({
    reSellCode: store?.isES ? '' : (store?.key ?? ''),
    kdvShopCode: store?.isES ? store.key : '',
    isShop: store?.isES ? 1 : 0,
  }),
};

const barOf = (ofStores?: boolean) => [
  ...(ofStores ? [choice('门店', 'store', stores, storeTerms)] : []),
  choice('品类', 'matklCode', groups),
  month('月份', 'month', {
    initial: () => ({ start: dayjs() }),
    calendar: () => ({ max: dayjs() }),
  }),
];

/** One of the reports on a dealer's specialty stores: a row for each of the maker's families. */
export default function SpecialtyReportDetail() {
  const { type = '', ...params } = useParams<'SpecialtyReportDetail'>();
  // Shown until the user asks for something else.
  const [handed] = useState<{ over?: Handed }>({ over: params.data && params });
  const report = specialtyReports[type];
  if (!report)
    return (
      <ReportScreen title="" bar={[]}>
        {() => null}
      </ReportScreen>
    );
  const { title, ofStores, begin, tables } = report;

  async function load({ month, ...terms }: Terms) {
    const { over } = handed;
    handed.over = undefined;
    if (over) return { reportData: begin(over), allData: resultIn(over.data) };
    const asked = `${month}`.replace('-', '');
    const fields = { ...terms, month: asked, operatorCode: session().kdvCode };
    const result = await report?.ask(fields);
    return { reportData: tables(result, !terms.matklCode), allData: result };
  }

  return (
    <ReportScreen
      title={title}
      note={() => upTo('YYYY/MM/DD')}
      bar={barOf(ofStores)}
      terms={{ matklCode: '', reSellCode: '', kdvShopCode: '', isShop: 0 }}
    >
      {terms => (
        <LoadedCards about={terms} ask={() => load(terms)}>
          {shown => <ReportFormDetail type={type} {...shown} />}
        </LoadedCards>
      )}
    </ReportScreen>
  );
}
