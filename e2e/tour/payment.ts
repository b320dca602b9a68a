/*
 * Lists the pages for payment results, fees and invoices. Fees are picked by their state, so that
 * each page gets a fitting one.
 */
import type { Line } from '../visitEveryPage';

/**
 * MultiplePay needs an unpaid fee, the two detail pages a paid one. NoLinePay compares with false
 * strictly, so an order whose paidOnline isn't set at all doesn't count.
 */
export default [
  ['OrderSuccess', { data: 'LY20260001', buttonTitle: '继续下单' }],
  ['CommitResult', { orderCode: 'LY20260001' }],
  ['PayResult', { success: false, reason: '余额不足' }],
  ['MultiplePay', ({ fees }) => ({ feeCode: fees.find(({ paid }) => !paid)?.code })],
  ['PayFee', { url: 'http://localhost/' }],
  ['SpecialPayInfo', { url: 'http://localhost/' }],
  ['ViewInvoice', { url: 'http://localhost/' }],
  ['LogisticsAgreement'],
  ['ServiceChargeList'],
  ['SinglePay', ({ fees }) => ({ feeCode: fees.find(({ added }) => added)?.code })],
  ['ServiceChargeDetail', ({ fees }) => ({ feeCode: fees.find(({ paid }) => paid)?.code })],
  ['NoParentDetail', ({ fees }) => ({ feeCode: fees.find(({ paid }) => paid)?.code })],
  [
    'NoLinePay',
    ({ orders }) => ({
      price: 1234.5,
      onLinepayDateStr: '05:30',
      orderCode: 'LY20260001',
      orderId: orders.find(({ paidOnline }) => paidOnline === false)?.id,
    }),
  ],
  ['CommitSuccess'],
  ['ActivityPayPage', { uri: 'http://localhost/' }],
] satisfies Line[];
