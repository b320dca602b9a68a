import { dms } from '../../api';
import type { DeskDocument } from '../../api/records/returns';
import {
  type Action,
  ListScreen,
  NavigationService,
  phrase,
  useParams,
} from '../../ComponentLibrary';
import { isInTab, loadReturnRows, type ReturnListOperation } from './loadReturnRows';
import { ReturnCard } from './ReturnCard';

export type Tab = 'bought' | 'open' | 'returned';

type Row = DeskDocument & { tab: Tab };

const operations: Record<Tab, ReturnListOperation> = {
  bought: 'getPurchaseReturnList',
  open: 'getPurchaseReturnMobileList',
  returned: 'distributorReturnOrderList',
};
const tabs: { key: Tab; name: string }[] = [
  { key: 'bought', name: '申请退货' },
  { key: 'open', name: '处理中' },
  { key: 'returned', name: '正品退货明细' },
];

const actions: Action<Row>[] = [
  {
    label: '查看详情',
    run: ({ tab, id, purchaseOrderId = '' }) =>
      tab === 'bought'
        ? NavigationService.navigate('NewChannelPurchaseDetail', { id: purchaseOrderId })
        : NavigationService.navigate('ReturnDetailsCG', { id }),
  },
  {
    label: '退货发起',
    when: isInTab<Tab>('bought'),
    main: true,
    run: ({ purchaseOrderId = '' }) =>
      NavigationService.navigate('SalesReturnReceiptCG', {
        title: '采购退货出库',
        id: purchaseOrderId,
      }),
  },
  {
    label: '取消退货',
    when: isInTab<Tab>('open'),
    main: true,
    confirm: { content: '您确定要取消退货吗？', cancel: '我再想想' },
    send: ({ documentNum }) => dms('cancelReturn', { documentNum, message: '' }),
    done: '取消退货成功',
  },
];

/** The dealer's returns to its suppliers. */
export default function PurchaseReturn() {
  const { tab: initialTab } = useParams<'PurchaseReturn'>();
  return (
    <ListScreen<Row>
      title="采购退货"
      tabs={{ term: 'tab', options: tabs, initial: initialTab }}
      search={{ term: 'searchStr', placeholder: '请输入采购单号/退货单号/商品型号/供应商' }}
      load={({ tab, searchStr = '' }, pageNo) =>
        loadReturnRows(tab as Tab, operations[tab as Tab], { searchStr, returnStatus: '' }, pageNo)
      }
      reloadOn="focus"
      row={row => (
        <ReturnCard
          row={row}
          status={row.tab === 'bought' ? row.returnStatusValue : row.statusName}
          related={row.tab !== 'bought' && phrase`原订单号：${row.pDocumentNum}`}
          partner={row.supplierName}
          counts={({ purchaseQty, shippedBqty, borderedQty, canReturnQty }) =>
            row.tab === 'returned'
              ? [
                  ['订单数量', shippedBqty],
                  ['退货数量', borderedQty],
                ]
              : [
                  ['订单数量', purchaseQty],
                  ['未退货数量', canReturnQty],
                ]
          }
          actions={actions}
        />
      )}
      empty="空白页订单"
    />
  );
}
