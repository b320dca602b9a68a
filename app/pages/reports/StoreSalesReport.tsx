/*
 * Shows retail sales as a card of totals, a card of category shares and charts by category. The
 * material group is split off from the other terms, because only the totals are filtered by it. A
 * change of the group therefore reloads the totals alone, while a change of the store or the
 * period reloads all three parts.
 */
import { MainApiClient as api, baseData, dms, options } from '../../api';
import { choice, FigureTiles, LoadedCard, money, ReportScreen } from '../../ComponentLibrary';
import { CategoryCharts } from './CategoryCharts';
import { reportPeriod, updateNote } from './days';
import { ReportFigures } from './ReportFigures';
import { loadMonthlySales } from './sales';

/** The gateway identifies material groups by their letters. */
const loadGroups = () => options(api.comm_queryMatklnd_GET, {}, { key: 'desc' });
const loadStores = () => baseData('stores');

export default function StoreSalesReport() {
  // `documentType` has no filter in the bar, so it keeps its initial value "retail" and is sent
  // along with the chosen terms.
  return (
    <ReportScreen
      title="门店销售报表"
      footer={updateNote}
      bar={[
        choice('物料组', 'materialGroupCode', loadGroups),
        choice('门店', 'storeCode', loadStores),
        reportPeriod('date'),
      ]}
      terms={{ materialGroupCode: '', storeCode: '', documentType: 'retail' }}
    >
      {({ materialGroupCode, ...terms }) => (
        <>
          <LoadedCard
            dependsOn={{ ...terms, materialGroupCode }}
            load={async () => {
              // The group is put back for this request, so it must also be part of `dependsOn`
              // above.
              const allTerms = { ...terms, materialGroupCode };
              // A missing report becomes an empty record, so that its fields can still be read for
              // the tiles.
              return (await dms('salesCurrDateReport', { terms: allTerms })).report ?? {};
            }}
            placeholder={{}}
          >
            {({ retailAmount, retailQty }) => (
              <FigureTiles
                tiles={[
                  { title: '零售额', unit: '万元', value: money(retailAmount) },
                  { title: '零售量', unit: '台', value: `${retailQty ?? 0}` },
                ]}
              />
            )}
          </LoadedCard>
          <LoadedCard
            title="品类占比"
            dependsOn={terms}
            load={async () => (await dms('salesCategoryScaleReport', { terms })).report ?? []}
          >
            {rows => <ReportFigures rows={rows} />}
          </LoadedCard>
          <CategoryCharts
            of="零售"
            dependsOn={terms}
            load={measure => loadMonthlySales({ ...terms, distributorCode: '' }, measure)}
          />
        </>
      )}
    </ReportScreen>
  );
}
