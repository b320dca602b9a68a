import dayjs from 'dayjs';
import { MainApiClient as api, ask, succeeded } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { FullReceipt, Receipt, ReceiptAnswers } from '../../../api/records/receipts';
import { type Fact, mustExist } from '../../../ComponentLibrary';
import { palette } from '../../../core/palette';

/** The service for receipts has its own way to mark successful answers. */
export const askReceipts = <Method extends keyof ReceiptAnswers>(
  method: Method,
  params: object,
): Promise<ReceiptAnswers[Method]> =>
  ask(
    api.finance_commonApind_POST,
    { method, params },
    { ok: succeeded, pick: ({ data }) => data },
  );

export const loadReceipt = async (id?: Id) => mustExist(await askReceipts('getNoticeBill', { id }));

const states = ['待认领', '部分认领', '已认领', '已确认', '申诉中', '变更中'];
export const claimTypes = ['认领', '变更', '申诉', '调整', '作废'];

export const receiptState = ({ claimstatus }: Receipt) =>
  states[Number(claimstatus)] ?? claimstatus;

export const stateColour = (state: string) =>
  ({ 部分认领: palette.alert, 已认领: '#777777' })[state] ?? palette.accent;

export const isUnclaimed = (receipt: Receipt) =>
  ['待认领', '部分认领'].includes(receiptState(receipt));

/** The payer, and the receiving account. */
export function transferFacts({ accountbank, ...receipt }: Receipt): Fact[] {
  const account = typeof accountbank === 'object' ? accountbank.bankaccountnumber : accountbank;
  return [
    ['收款账户:', account, { fallback: '' }],
    ['打款账户:', receipt.oppbanknumber, { fallback: '' }],
    ['打款户名:', receipt.oppunit, { fallback: '' }],
    ['交易日期:', receipt.tradetime, { fallback: '' }],
  ];
}

const billFacts = (receipt: FullReceipt): Fact[] => [
  ['票据类型:', receipt.ruvi_draftbilltype],
  ['票据号:', receipt.tradedetailno],
  ['交票人:', receipt.oppunit],
  ['票据到期日期:', receipt.ruvi_draftbillexpiredate],
  ['出票人名称:', receipt.ruvi_drawername],
  ['承兑人名称:', receipt.ruvi_acceptername],
];

/** On their own page, card payments have the same facts as bills. */
export const receiptFacts = (receipt: FullReceipt) =>
  receipt.ruvi_flowstatus === 'account' ? transferFacts(receipt) : billFacts(receipt);

const daysBefore = { 最近一周: 6, 最近一个月: 29, 最近三个月: 89, 最近六个月: 179 };
export type ReceiptPeriod = keyof typeof daysBefore;
export const periods = Object.keys(daysBefore);

/** The period from the same time of day some days ago until now. */
export function momentsOf(period?: ReceiptPeriod | '') {
  if (!period) return { tradetimeS: '', tradetimeE: '' };
  const pattern = 'YYYY-MM-DD HH:mm:ss';
  const now = dayjs();
  return {
    tradetimeS: now.subtract(daysBefore[period], 'day').format(pattern),
    tradetimeE: now.format(pattern),
  };
}
