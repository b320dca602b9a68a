/*
 * Lists the report pages that the tour opens, with their params and account. Pages that show
 * several reports get one visit per type: the last spread turns indexes 0 to 11 into the types '1'
 * to '12'.
 */
import type { Line } from '../visitEveryPage';

export default [
  ['AnnualReport'],
  ['ReportOfAnnual'],
  ['CoreFunctionEvaluation'],
  ['PickupDetail', { selectType: 1 }],
  ['GrossProfitDetail', { selectType: 2 }],
  ['SalesEvaluationDetail', { selectType: 1 }],
  ...['salesStructure', 'profit', 'coverage', 'turnoverRate', 'operateDetail'].map(
    (type): Line => ['SpecialtyReportDetail', { type }, 'agent'],
  ),
  ['ChannelDistributionReport', {}, 'agent'],
  ['Marketreport'],
  ['PurchaseReport'],
  ['Repertoryreport'],
  ['StoreSalesReport'],
  // The operation centre opens its reports by these numbers.
  ...Array.from(
    { length: 12 },
    (_, index): Line => ['reportFormDetails', { type: `${index + 1}` }],
  ),
] satisfies Line[];
