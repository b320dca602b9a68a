import { page } from '../../core/router/registry';

/** Paying what orders cost besides the goods, and how orders and payments ended. */
export const paymentRoutes = {
  // No link may claim that something was ordered or paid.
  OrderSuccess: page(() => import('./OrderSuccess'), { inside: true }),
  CommitResult: page(() => import('./CommitResult'), { inside: true }),
  CommitSuccess: page(() => import('./CommitSuccess'), { inside: true }),
  PayResult: page(() => import('./PayResult'), { inside: true }),

  MultiplePay: page(() => import('./MultiplePay'), { inside: true, recordOf: 'feeCode' }),
  SinglePay: page(() => import('./SinglePay'), { inside: true, recordOf: 'feeCode' }),
  NoLinePay: page(() => import('./NoLinePay'), {
    inside: true,
    recordOf: 'orderId',
  }),
  ServiceChargeList: page(() => import('./ServiceChargeList'), { title: '服务费单据' }),
  ServiceChargeDetail: page(() => import('./ServiceChargeDetail'), { recordOf: 'feeCode' }),
  NoParentDetail: page(() => import('./NoParentDetail'), { recordOf: 'feeCode' }),
  PayFee: page(() => import('./PayFee'), { inside: true }),
  ActivityPayPage: page(() => import('./ActivityPayPage'), { inside: true }),
  SpecialPayInfo: page(() => import('./SpecialPayInfo'), { inside: true }),
  ViewInvoice: page(() => import('./ViewInvoice'), { inside: true }),
  LogisticsAgreement: page(() => import('./LogisticsAgreement')),
};
