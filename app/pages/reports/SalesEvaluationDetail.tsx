import { CoreIndicators, type IndicatorSection } from './CoreIndicators';
import { amount, completion, yearOnYear } from './performance';

const sections = ['销售', '零售'].map(
  (indicator): IndicatorSection => ({
    indicator,
    title: `${indicator}完成情况`,
    columns: [amount(`${indicator}金额(万元)`), completion, yearOnYear('销额同比')],
  }),
);

/** What the dealer sold, and how much of it to people. */
export default () => <CoreIndicators title="销售" sections={sections} />;
