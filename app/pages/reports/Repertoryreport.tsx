/*
 * Shows stock in two cards that load separately from the same terms: a chart of daily changes, and
 * a table of levels with turnover days. The stock figures come through `dms` and the turnover from
 * a separate endpoint, and `withTurnover` joins them into the rows of the table. A change of any
 * filter gives new terms, on which both cards depend.
 */
import dayjs from 'dayjs';
import { MainApiClient as api, ask, baseData, dms } from '../../api';
import type { StockChange } from '../../api/records/figures';
import {
  choice,
  day,
  Echarts,
  ifNotRefused,
  LoadedCard,
  ReportScreen,
  AtomicStyles as s,
  Table,
  type Terms,
  TitleMessage,
} from '../../ComponentLibrary';
import { getMsgInfo } from '../../core/CommonUtils';
import { updateNote } from './days';
import { NoFigures } from './ReportFigures';
import { changesOption, heightOf, withTurnover } from './stock';

const warehouses = [
  { key: '003', name: 'RDC共享仓' },
  { key: '005', name: '自有仓' },
];

/**
 * Passed with the material groups and both stock reports, so that they are requested for the
 * dealer's account. The turnover request does not use it.
 */
const asDealer = { as: 'dealer' } as const;
const loadGroups = () => baseData('materialGroups', asDealer);

/**
 * A missing report counts as an empty list, for which the card shows NoFigures instead of a chart.
 */
const loadChanges = async (terms: Terms): Promise<StockChange[]> =>
  (await dms('invChangeEverydayReport', { terms }, asDealer)).report ?? [];

async function loadLevels(terms: Terms) {
  // Both requests run at the same time. A missing stock report counts as having no levels.
  const [{ report = [] }, turnover] = await Promise.all([
    dms('invCurrMonthReport', { terms }, asDealer),
    // Without the turnover, the table still shows the stock levels.
    ifNotRefused(
      ask(api.fast_userReport_reportTurnoverDetailnd_POST, { dataDate: `${terms.date}` }),
    ),
  ]);
  return withTurnover(report, turnover ?? []);
}

const Help = ({ id }: { id: number }) => (
  <TitleMessage title="库存" message={getMsgInfo(id)?.join('\n')} />
);

/**
 * Number('') is 0, so an empty text has to be excluded first, and null or undefined is replaced by
 * NaN for the same reason. "12.5" and 0 pass, while "abc" does not and is shown as "-".
 */
const isNumber = (value: unknown) => value !== '' && Number.isFinite(Number(value ?? Number.NaN));

/** The dealer's stock: daily changes, levels, and turnover days. */
export default function Repertoryreport() {
  return (
    <ReportScreen
      title="库存报表"
      note={() => updateNote('YYYY/MM/DD')}
      bar={[
        choice('仓库类型', 'wmrWarehouseType', warehouses),
        choice('物料组', 'materialGroupCode', loadGroups),
        day('开始日期', 'date', {
          initial: () => ({ start: dayjs() }),
          // Today can be chosen here, unlike in `reportPeriod`, which ends with yesterday.
          calendar: () => ({ max: dayjs() }),
        }),
      ]}
      terms={{ wmrWarehouseType: '', materialGroupCode: '' }}
    >
      {terms => (
        <>
          <LoadedCard
            title="库存(台)"
            right={<Help id={14909545633} />}
            dependsOn={terms}
            load={() => loadChanges(terms)}
          >
            {days =>
              days.length ? (
                <Echarts option={changesOption(days)} style={s.h(heightOf(days))} />
              ) : (
                <NoFigures />
              )
            }
          </LoadedCard>
          <LoadedCard
            title="库存量与周转"
            right={<Help id={14909546200} />}
            dependsOn={terms}
            load={() => loadLevels(terms)}
          >
            {levels => (
              <Table
                columns={[
                  { title: '日期', value: 'date' },
                  { title: '库存量', value: 'count' },
                  {
                    title: '库存周转天数',
                    value: ({ days: turnoverDays }) =>
                      isNumber(turnoverDays) ? `${turnoverDays}` : '-',
                  },
                ]}
                rows={levels}
                striped
              />
            )}
          </LoadedCard>
        </>
      )}
    </ReportScreen>
  );
}
