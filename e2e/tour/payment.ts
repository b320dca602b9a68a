import type { Line } from '../tour.journey';

export default [
  ['OrderSuccess', { data: 'LY20260001' }],
  ['CommitResult', { orderCode: 'LY20260001' }],
  ['PayResult', { success: false, reason: '余额不足' }],
  ['MultiplePay', ({ fees }) => ({ feeCode: fees.map(({ code }) => code).join(',') })],
  ['PayFee', { url: 'http://localhost/' }],
  ['SpecialPayInfo', { url: 'http://localhost/' }],
  ['ViewInvoice', { url: 'http://localhost/' }],
  ['LogisticsAgreement'],
] satisfies Line[];
