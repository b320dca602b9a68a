import { page } from '../../core/router/registry';

/** Payments of fees and orders, and the results of orders and payments. */
export const paymentRoutes = {
  // Links can't open results: they could claim that something was ordered or paid.
  OrderSuccess: page<import('./OrderSuccess').Params>(() => import('./OrderSuccess'), {
    inside: true,
  }),
  CommitResult: page<import('./CommitResult').Params>(() => import('./CommitResult'), {
    inside: true,
  }),
  CommitSuccess: page(() => import('./CommitSuccess'), { inside: true }),
  PayResult: page<{ success: boolean; reason?: string }>(() => import('./PayResult'), {
    inside: true,
  }),

  MultiplePay: page<import('./MultiplePay').Params>(() => import('./MultiplePay'), {
    inside: true,
    recordOf: 'feeCode',
  }),
  SinglePay: page<import('./SinglePay').Params>(() => import('./SinglePay'), {
    inside: true,
    recordOf: 'feeCode',
  }),
  NoLinePay: page<import('./NoLinePay').Params>(() => import('./NoLinePay'), {
    inside: true,
    recordOf: 'orderId',
  }),
  ServiceChargeList: page(() => import('./ServiceChargeList'), {
    title: '服务费单据',
  }),
  ServiceChargeDetail: page<{ feeCode: string }>(() => import('./ServiceChargeDetail'), {
    recordOf: 'feeCode',
  }),
  NoParentDetail: page<{ feeCode: string }>(() => import('./NoParentDetail'), {
    recordOf: 'feeCode',
  }),
  PayFee: page<{ url: string }>(() => import('./PayFee'), { inside: true }),
  ActivityPayPage: page<{ uri: string }>(() => import('./ActivityPayPage'), { inside: true }),
  SpecialPayInfo: page<{ url: string }>(() => import('./SpecialPayInfo'), { inside: true }),
  ViewInvoice: page<{ url: string }>(() => import('./ViewInvoice'), { inside: true }),
  LogisticsAgreement: page(() => import('./LogisticsAgreement')),
};
