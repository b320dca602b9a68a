import type { Page } from '../../core/router/registry';

const storeSales = () => import('./StoreSalesReport');

/** What the dealer bought, sold and has, in figures. */
export const reportRoutes = {
  ChannelDistributionReport: {
    load: () => import('./ChannelDistributionReport'),
    headerShown: false,
  },
  // Where the home page leads to from all sales together.
  Marketreport: { load: storeSales, headerShown: false },
  PurchaseReport: { load: () => import('./PurchaseReport'), headerShown: false },
  Repertoryreport: { load: () => import('./Repertoryreport'), headerShown: false },
  StoreSalesReport: { load: storeSales, headerShown: false },
  reportFormDetails: { load: () => import('./ReportFormDetails'), headerShown: false },
} satisfies Record<string, Page>;
