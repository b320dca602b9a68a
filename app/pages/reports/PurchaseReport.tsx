/*
 * Turns the chosen filters into one set of terms and loads four parts of the report from them: an
 * overview, shares, and charts by amount or quantity. Each request goes through `loadPart`, which
 * picks the endpoint by the name of the part and turns the answer into rows. ReportFigures shows
 * the rows of the two cards, while `seriesOf` prepares them for the charts.
 */
import { MainApiClient as api, ask, options } from '../../api';
import { choice, LoadedCard, ReportScreen, type Terms } from '../../ComponentLibrary';
import { CategoryCharts } from './CategoryCharts';
import { recordsIn } from './columns';
import { reportPeriod, updateNote } from './days';
import { ReportFigures } from './ReportFigures';
import { seriesOf } from './series';

const loadGroups = () => options(api.comm_queryMatklnd_GET, {});
const types = [
  { key: 1, name: '应急采购' },
  { key: 2, name: '常规采购' },
];

/** Writes the chosen key as the list that the back end expects. It is empty for "all". */
const inList = (term: string) => ({
  // An unset filter and an option with an empty key both give an empty list, while the option with
  // key 2 gives [2].
  toTerms: (options?: { key: unknown }[]) => ({
    [term]: (options ?? []).map(({ key }) => key).filter(key => key !== ''),
  }),
});

/**
 * The charts' measure is used as a key here without conversion, so `Amount` and `Qty` must keep
 * the spelling of the measures.
 */
const endpoints = {
  overview: api.custCgReportDay_data1nd_POST,
  shares: api.custCgReportDay_data2nd_POST,
  Amount: api.custCgReportDay_data3nd_POST,
  Qty: api.custCgReportDay_data4nd_POST,
};

const loadPart = async (part: keyof typeof endpoints, { start, end, matklIds, dataTypes }: Terms) =>
  recordsIn(await ask(endpoints[part], { start, end, matklIds, dataTypes }, { ok: [0] }));

export default function PurchaseReport() {
  return (
    <ReportScreen
      title="采购报表"
      footer={updateNote}
      bar={[
        choice('物料组', 'matklIds', loadGroups, inList('matklIds')),
        choice('采购类型', 'dataTypes', types, inList('dataTypes')),
        reportPeriod('start', 'end'),
      ]}
      terms={{ matklIds: [], dataTypes: [] }}
    >
      {terms => (
        <>
          <LoadedCard title="采购概览" dependsOn={terms} load={() => loadPart('overview', terms)}>
            {rows => <ReportFigures rows={rows} />}
          </LoadedCard>
          <LoadedCard title="采购额占比" dependsOn={terms} load={() => loadPart('shares', terms)}>
            {rows => <ReportFigures rows={rows} />}
          </LoadedCard>
          <CategoryCharts
            of="采购"
            dependsOn={terms}
            load={async measure =>
              seriesOf(await loadPart(measure, terms), category => category.toUpperCase(), 'MONTH')
            }
          />
        </>
      )}
    </ReportScreen>
  );
}
