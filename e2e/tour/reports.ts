import type { Line } from '../everyPage';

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
  // Under these numbers the operation centre opens its figures.
  ...Array.from({ length: 12 }, (_, at): Line => ['reportFormDetails', { type: `${at + 1}` }]),
] satisfies Line[];
