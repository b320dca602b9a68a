import { page } from '../../core/router/registry';

const storeSales = () => import('./StoreSalesReport');

/** What the dealer bought, sold and has, in figures. */
export const reportRoutes = {
  AnnualReport: page(() => import('./AnnualReport')),
  ChannelDistributionReport: page(() => import('./ChannelDistributionReport')),
  CoreFunctionEvaluation: page(() => import('./CoreFunctionEvaluation')),
  GrossProfitDetail: page(() => import('./GrossProfitDetail')),
  // Where the home page leads to from all sales together.
  Marketreport: page(storeSales),
  PickupDetail: page(() => import('./PickupDetail')),
  PurchaseReport: page(() => import('./PurchaseReport')),
  ReportOfAnnual: page(() => import('./ReportOfAnnual')),
  Repertoryreport: page(() => import('./Repertoryreport')),
  SalesEvaluationDetail: page(() => import('./SalesEvaluationDetail')),
  SpecialtyReportDetail: page(() => import('./SpecialtyReportDetail')),
  StoreSalesReport: page(storeSales),
  reportFormDetails: page<{ type: string }>(() => import('./ReportFormDetails')),
};
