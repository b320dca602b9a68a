import type { Receipt } from '../../api/records/receipts';
import { Actions, choice, type Fact, ListScreen, type Terms } from '../../ComponentLibrary';
import { NavigationService } from '../../core/NavigationService';
import { Bill } from './claims/Bill';
import {
  askReceipts,
  isUnclaimed,
  momentsOf,
  periods,
  type ReceiptPeriod,
  receiptState,
  transferFacts,
} from './claims/receipts';
import { useGoBack } from './claims/useGoBack';

const bar = [
  choice('交易类型', 'ruvi_flowstatus', {
    account: '银行流水',
    pos: 'POS流水',
    draftbill: '票据流水',
  }),
  choice('交易日期', 'period', periods),
  choice('认领状态', 'claimstatus', {
    0: '待认领',
    1: '部分认领',
    2: '已认领',
    3: '已确认',
    4: '申诉中',
    5: '更变中',
  }),
];

async function loadReceipts({ period, ...terms }: Terms, pageno: number) {
  const params = {
    claimstatus: '',
    ruvi_flowstatus: '',
    ...terms,
    ...momentsOf(period as ReceiptPeriod),
  };
  const page = await askReceipts('queryNoticeBills', { ...params, pageno, pagesize: 10 });
  return { list: page?.datas ?? [], totalPage: page?.pagecount ?? 0 };
}

const factsOf = (receipt: Receipt): Fact[] =>
  ['account', 'pos'].includes(receipt.ruvi_flowstatus)
    ? transferFacts(receipt)
    : [
        ['票据类型:', '票据流水'],
        ['票据号:', receipt.tradedetailno],
        ['交票人:', receipt.oppunit],
      ];

const openPage = (route: 'ClaimProcessing' | 'claimDetail') => (receipt: Receipt) =>
  NavigationService.navigate(route, { type: receipt });

const actions = [
  {
    label: '查看',
    when: (receipt: Receipt) => receiptState(receipt) === '部分认领',
    run: openPage('claimDetail'),
  },
  {
    label: '查看认领明细',
    when: (receipt: Receipt) => !isUnclaimed(receipt),
    run: openPage('claimDetail'),
  },
  { label: '认领', when: isUnclaimed, run: openPage('ClaimProcessing'), main: true },
];

/** Payments that the maker has received. The dealer must declare what they are for. */
export default function CapitalClaimList() {
  useGoBack();
  return (
    <ListScreen<Receipt>
      title="资金认领"
      bar={bar}
      load={loadReceipts}
      row={receipt => (
        <Bill receipt={receipt} facts={factsOf(receipt)}>
          <Actions of={actions} row={receipt} />
        </Bill>
      )}
      reloadOn="focus"
      empty="资金认领"
    />
  );
}
