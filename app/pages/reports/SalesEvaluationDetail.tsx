import { CoreIndicators, type IndicatorSection } from './CoreIndicators';
import { amount, completion, yearOnYear } from './performance';

const sections = ['销售', '零售'].map(
  (indicator): IndicatorSection => ({
    indicator,
    title: `${indicator}完成情况`,
    columns: [amount(`${indicator}金额(万元)`), completion, yearOnYear('销额同比')],
  }),
);

/** The dealer's sales, and the retail part of them, by material group. */
export default () => <CoreIndicators title="销售" sections={sections} />;
