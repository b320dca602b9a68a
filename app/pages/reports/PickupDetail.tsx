/*
 * Configures CoreIndicators with one section for the purchase amount and two for product shares,
 * which are built by the same helper.
 */
import { CoreIndicators, type IndicatorSection } from './CoreIndicators';
import { amount, completion, sharePerformance, yearOnYear } from './performance';

/**
 * The share is read from the same `salesAmount` field as an amount, but sharePerformance shows it
 * with one decimal and "%".
 */
const shareSection = (indicator: string, help: string): IndicatorSection => ({
  indicator,
  title: `${indicator}完成情况`,
  help,
  ranked: true,
  columns: [sharePerformance('占比'), completion, yearOnYear('占比同比')],
});

const sections: IndicatorSection[] = [
  {
    indicator: '提货',
    title: '提货总额完成情况',
    help: 'TS0256',
    columns: [amount('提货金额(万元)'), completion, yearOnYear('销额同比')],
  },
  shareSection('高中端占比', 'TS0257'),
  shareSection('专供机占比', 'TS0258'),
];

/** The dealer's purchases, and the shares of high-end and exclusive products in them. */
export default () => <CoreIndicators title="提货" sections={sections} />;
