import type { Params } from '../../core/NavigationService';
import type { Page } from '../../core/router/registry';

/** Another document is another page, never the one that already stands open. */
const byFee = ({ feeCode }: Params) => `${feeCode}`;

/** Paying what orders cost besides the goods, and how orders and payments ended. */
export const paymentRoutes = {
  // No link may claim that something was ordered or paid.
  OrderSuccess: { load: () => import('./OrderSuccess'), headerShown: false, inside: true },
  CommitResult: { load: () => import('./CommitResult'), headerShown: false, inside: true },
  CommitSuccess: { load: () => import('./CommitSuccess'), headerShown: false, inside: true },
  PayResult: { load: () => import('./PayResult'), headerShown: false, inside: true },

  MultiplePay: {
    load: () => import('./MultiplePay'),
    headerShown: false,
    inside: true,
    recordOf: byFee,
  },
  SinglePay: {
    load: () => import('./SinglePay'),
    headerShown: false,
    inside: true,
    recordOf: byFee,
  },
  NoLinePay: {
    load: () => import('./NoLinePay'),
    headerShown: false,
    inside: true,
    recordOf: ({ orderId }) => `${orderId}`,
  },
  ServiceChargeList: {
    load: () => import('./ServiceChargeList'),
    title: '服务费单据',
    headerShown: false,
  },
  ServiceChargeDetail: {
    load: () => import('./ServiceChargeDetail'),
    headerShown: false,
    recordOf: byFee,
  },
  NoParentDetail: {
    load: () => import('./NoParentDetail'),
    headerShown: false,
    recordOf: byFee,
  },
  PayFee: { load: () => import('./PayFee'), headerShown: false, inside: true },
  ActivityPayPage: { load: () => import('./ActivityPayPage'), headerShown: false, inside: true },
  SpecialPayInfo: { load: () => import('./SpecialPayInfo'), headerShown: false, inside: true },
  ViewInvoice: { load: () => import('./ViewInvoice'), headerShown: false, inside: true },
  LogisticsAgreement: { load: () => import('./LogisticsAgreement'), headerShown: false },
} satisfies Record<string, Page>;
