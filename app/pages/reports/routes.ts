import { page } from '../../core/router/registry';

const storeSales = () => import('./StoreSalesReport');

/** What the dealer bought, sold and has, in figures. */
export const reportRoutes = {
  AnnualReport: page(() => import('./AnnualReport')),
  ChannelDistributionReport: page(() => import('./ChannelDistributionReport')),
  CoreFunctionEvaluation: page(() => import('./CoreFunctionEvaluation')),
  GrossProfitDetail: page<{ selectType: number; selectDate: string }>(
    () => import('./GrossProfitDetail'),
  ),
  // Where the home page leads to from all sales together.
  Marketreport: page(storeSales),
  PickupDetail: page<{ selectType: number; selectDate: string }>(() => import('./PickupDetail')),
  PurchaseReport: page(() => import('./PurchaseReport')),
  ReportOfAnnual: page(() => import('./ReportOfAnnual')),
  Repertoryreport: page(() => import('./Repertoryreport')),
  SalesEvaluationDetail: page<{ selectType: number; selectDate: string }>(
    () => import('./SalesEvaluationDetail'),
  ),
  SpecialtyReportDetail: page<import('./specialty').Handed & { type: string }>(
    () => import('./SpecialtyReportDetail'),
  ),
  StoreSalesReport: page(storeSales),
  reportFormDetails: page<{ type: string }>(() => import('./ReportFormDetails')),
};
