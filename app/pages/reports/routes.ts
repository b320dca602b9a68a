import type { Page } from '../../core/router/registry';

const storeSales = () => import('./StoreSalesReport');

/** What the dealer bought, sold and has, in figures. */
export const reportRoutes = {
  AnnualReport: { load: () => import('./AnnualReport'), headerShown: false },
  ChannelDistributionReport: {
    load: () => import('./ChannelDistributionReport'),
    headerShown: false,
  },
  CoreFunctionEvaluation: { load: () => import('./CoreFunctionEvaluation'), headerShown: false },
  GrossProfitDetail: { load: () => import('./GrossProfitDetail'), headerShown: false },
  // Where the home page leads to from all sales together.
  Marketreport: { load: storeSales, headerShown: false },
  PickupDetail: { load: () => import('./PickupDetail'), headerShown: false },
  PurchaseReport: { load: () => import('./PurchaseReport'), headerShown: false },
  ReportOfAnnual: { load: () => import('./ReportOfAnnual'), headerShown: false },
  Repertoryreport: { load: () => import('./Repertoryreport'), headerShown: false },
  SalesEvaluationDetail: { load: () => import('./SalesEvaluationDetail'), headerShown: false },
  SpecialtyReportDetail: { load: () => import('./SpecialtyReportDetail'), headerShown: false },
  StoreSalesReport: { load: storeSales, headerShown: false },
  reportFormDetails: { load: () => import('./ReportFormDetails'), headerShown: false },
} satisfies Record<string, Page>;
