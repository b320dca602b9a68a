import { dms, options } from '../../api';
import { choice, FigureTiles, LoadedCard, money, ReportScreen } from '../../ComponentLibrary';
import { CategoryCharts } from './CategoryCharts';
import { reportPeriod, updateNote } from './days';
import { loadMonthlySales } from './sales';

const loadDistributors = () => options(dms('agencyFindAllDict'));

/** The dealer's sales to distributors. */
export default function ChannelDistributionReport() {
  return (
    <ReportScreen
      title="渠道分销报表"
      footer={updateNote}
      bar={[choice('分销商', 'distributorCode', loadDistributors), reportPeriod('date')]}
      terms={{ distributorCode: '', documentType: 'normal', storeCode: '' }}
    >
      {terms => (
        <>
          <LoadedCard
            dependsOn={terms}
            load={async () => {
              const allTerms = { ...terms, materialGroupCode: '' };
              return (await dms('salesCurrDateNormalReport', { terms: allTerms })).report ?? {};
            }}
            placeholder={{}}
          >
            {sales => (
              <FigureTiles
                tiles={[
                  {
                    title: '分销总额',
                    unit: '万元',
                    help: 'TS0264',
                    value: money(sales.totalAmount),
                    rows: [
                      ['已审单', money(sales.examinedAmount)],
                      ['未审单', money(sales.unexaminedAmount)],
                    ],
                  },
                  {
                    title: '分销总量',
                    unit: '台',
                    help: 'TS0265',
                    value: `${sales.totalQty ?? 0}`,
                    rows: [
                      ['已审单', `${sales.examinedQty ?? 0}`],
                      ['未审单', `${sales.unexaminedQty ?? 0}`],
                    ],
                  },
                ]}
              />
            )}
          </LoadedCard>
          <CategoryCharts
            of="分销"
            dependsOn={terms}
            load={measure => loadMonthlySales(terms, measure)}
          />
        </>
      )}
    </ReportScreen>
  );
}
