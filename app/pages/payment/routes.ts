import type { Page } from '../../core/router/registry';

/** Paying what orders cost besides the goods, and how orders and payments ended. */
export const paymentRoutes = {
  // No link may claim that something was ordered or paid.
  OrderSuccess: { load: () => import('./OrderSuccess'), headerShown: false, inside: true },
  CommitResult: { load: () => import('./CommitResult'), headerShown: false, inside: true },
  PayResult: { load: () => import('./PayResult'), headerShown: false, inside: true },

  MultiplePay: {
    load: () => import('./MultiplePay'),
    headerShown: false,
    inside: true,
    recordOf: ({ feeCode }) => `${feeCode}`,
  },
  PayFee: { load: () => import('./PayFee'), headerShown: false, inside: true },
  SpecialPayInfo: { load: () => import('./SpecialPayInfo'), headerShown: false, inside: true },
  ViewInvoice: { load: () => import('./ViewInvoice'), headerShown: false, inside: true },
  LogisticsAgreement: { load: () => import('./LogisticsAgreement'), headerShown: false },
} satisfies Record<string, Page>;
