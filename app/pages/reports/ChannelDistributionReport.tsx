import { dms, options } from '../../api';
import { choice, FigureTiles, LoadedCard, money, ReportScreen } from '../../ComponentLibrary';
import { CategoryCharts } from './CategoryCharts';
import { reportPeriod, upTo } from './days';
import { monthlySales } from './sales';

const distributors = () => options(dms('agencyFindAllDict'));

/** What the dealer sold to distributors. */
export default function ChannelDistributionReport() {
  return (
    <ReportScreen
      title="渠道分销报表"
      foot={upTo}
      bar={[choice('分销商', 'distributorCode', distributors), reportPeriod('date')]}
      terms={{ distributorCode: '', documentType: 'normal', storeCode: '' }}
    >
      {terms => (
        <>
          <LoadedCard
            about={terms}
            ask={async () => {
              const asked = { ...terms, materialGroupCode: '' };
              return (await dms('salesCurrDateNormalReport', { terms: asked })).report ?? {};
            }}
            blank={{}}
          >
            {sold => (
              <FigureTiles
                tiles={[
                  {
                    title: '分销总额',
                    unit: '万元',
                    help: 'TS0264',
                    value: money(sold.totalAmount),
                    rows: [
                      ['已审单', money(sold.examinedAmount)],
                      ['未审单', money(sold.unexaminedAmount)],
                    ],
                  },
                  {
                    title: '分销总量',
                    unit: '台',
                    help: 'TS0265',
                    value: `${sold.totalQty ?? 0}`,
                    rows: [
                      ['已审单', `${sold.examinedQty ?? 0}`],
                      ['未审单', `${sold.unexaminedQty ?? 0}`],
                    ],
                  },
                ]}
              />
            )}
          </LoadedCard>
          <CategoryCharts of="分销" about={terms} ask={measure => monthlySales(terms, measure)} />
        </>
      )}
    </ReportScreen>
  );
}
