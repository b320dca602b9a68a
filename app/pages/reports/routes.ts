import { page } from '../../core/router/registry';

const storeSales = () => import('./StoreSalesReport');

/** Reports on purchases, sales and stock. */
export const reportRoutes = {
  AnnualReport: page(() => import('./AnnualReport')),
  ChannelDistributionReport: page(() => import('./ChannelDistributionReport')),
  CoreFunctionEvaluation: page(() => import('./CoreFunctionEvaluation')),
  GrossProfitDetail: page<{ selectType: number; selectDate: string }>(
    () => import('./GrossProfitDetail'),
  ),
  // Opened from the total of all sales on the home page.
  Marketreport: page(storeSales),
  PickupDetail: page<{ selectType: number; selectDate: string }>(() => import('./PickupDetail')),
  PurchaseReport: page(() => import('./PurchaseReport')),
  ReportOfAnnual: page(() => import('./ReportOfAnnual')),
  Repertoryreport: page(() => import('./Repertoryreport')),
  SalesEvaluationDetail: page<{ selectType: number; selectDate: string }>(
    () => import('./SalesEvaluationDetail'),
  ),
  SpecialtyReportDetail: page<import('./specialty').InitialData & { type: string }>(
    () => import('./SpecialtyReportDetail'),
  ),
  StoreSalesReport: page(storeSales),
  reportFormDetails: page<{ type: string }>(() => import('./ReportFormDetails')),
};
