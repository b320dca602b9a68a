/*
 * Configures the shared CoreIndicators screen with a single gross profit section, whose four
 * columns come from the column builders in `performance`.
 */
import { CoreIndicators, type IndicatorSection } from './CoreIndicators';
import { amount, percent, yearOnYear } from './performance';

const sections: IndicatorSection[] = [
  {
    indicator: '毛利',
    title: '毛利',
    help: 'TS0259',
    columns: [
      amount('毛利总额(万元)', 1),
      yearOnYear('毛利额同比'),
      percent('毛利率', 'completionRate'),
      percent('基本运营点位', 'basicOperationPoint'),
    ],
  },
];

export default () => <CoreIndicators title="毛利" sections={sections} />;
