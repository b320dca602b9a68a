import { page } from '../../core/router/registry';

/** Payments, and the results of orders. */
export const paymentRoutes = {
  // Links can't open results: they could claim that something was ordered or paid.
  /** 提交成功: an order */
  OrderSuccess: page<import('./OrderSuccess').Params>(() => import('./OrderSuccess'), {
    inside: true,
  }),
  /** 您的订单已提交成功, 提交成功: an order that isn't paid yet, or an activity */
  CommitResult: page<import('./CommitResult').Params>(() => import('./CommitResult'), {
    inside: true,
  }),
  /** 提交成功: an activity without a deposit */
  CommitSuccess: page(() => import('./CommitSuccess'), { inside: true }),
  /** 支付成功, 支付失败 */
  PayResult: page<{ success: boolean; reason?: string }>(() => import('./PayResult'), {
    inside: true,
  }),

  /** 服务费支付: one or several documents */
  MultiplePay: page<import('./MultiplePay').Params>(() => import('./MultiplePay'), {
    inside: true,
    recordOf: 'feeCode',
  }),
  /** 服务费支付: one document, with what it charges */
  SinglePay: page<import('./SinglePay').Params>(() => import('./SinglePay'), {
    inside: true,
    recordOf: 'feeCode',
  }),
  /** 订单支付 */
  NoLinePay: page<import('./NoLinePay').Params>(() => import('./NoLinePay'), {
    inside: true,
    recordOf: 'orderId',
  }),
  /** 服务费单据 */
  ServiceChargeList: page(() => import('./ServiceChargeList'), {
    title: '服务费单据',
  }),
  /** 服务费单据详情 */
  ServiceChargeDetail: page<{ feeCode: string }>(() => import('./ServiceChargeDetail'), {
    recordOf: 'feeCode',
  }),
  /** 服务费单据详情: the original one of a later charge */
  NoParentDetail: page<{ feeCode: string }>(() => import('./NoParentDetail'), {
    recordOf: 'feeCode',
  }),
  /** 在线支付: service fees */
  PayFee: page<{ url: string }>(() => import('./PayFee'), { inside: true }),
  /** 定金支付 */
  ActivityPayPage: page<{ uri: string }>(() => import('./ActivityPayPage'), { inside: true }),
  /** 在线支付: the construction of a specialty store */
  SpecialPayInfo: page<{ url: string }>(() => import('./SpecialPayInfo'), { inside: true }),
  /** 查看发票: of service fees */
  ViewInvoice: page<{ url: string }>(() => import('./ViewInvoice'), { inside: true }),
  /** 物流服务协议 */
  LogisticsAgreement: page(() => import('./LogisticsAgreement')),
};
