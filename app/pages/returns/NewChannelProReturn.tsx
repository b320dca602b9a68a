import type { DeskDocument } from '../../api/records/returns';
import {
  type Action,
  choose,
  ListScreen,
  NavigationService,
  sellsToDealers,
  useParams,
} from '../../ComponentLibrary';
import { isSameKey } from '../../core/CommonUtils';
import { useStoreState } from '../../core/store';
import { isInTab, loadReturnRows, type ReturnListOperation } from './loadReturnRows';
import { ReturnCard } from './ReturnCard';

type Tab = 'sold' | 'shipped' | 'returned';

type Row = DeskDocument & { tab: Tab };

/** The operation of each tab, and its terms. */
const requests: Record<Tab, [ReturnListOperation, documentType: string, processStatus: string]> = {
  sold: ['getSalesReturnList', 'retail', ''],
  shipped: ['getSalesReturnList', '', 'ready-shipped'],
  returned: ['agentReturnOrderListNew', '', ''],
};
const tabs: { key: Tab; name: string }[] = [
  { key: 'sold', name: '零售退货' },
  { key: 'shipped', name: '分销退货审核' },
  { key: 'returned', name: '正品退货明细' },
];

/** Code of an organisation that accepts no damaged goods. */
const undamagedOnly = '6515';

async function startReturn({ id, orgCode }: Row) {
  const params = { id, type: '零售退货' };
  const undamagedParams = { ...params, title: '销售退货入库' };
  if (isSameKey(orgCode, undamagedOnly))
    return NavigationService.navigate('SalesReturnReceiptXS', undamagedParams);
  const kind = await choose('选择退货类型', ['正品', '残次']);
  if (kind === '正品') NavigationService.navigate('SalesReturnReceiptXS', undamagedParams);
  if (kind === '残次')
    NavigationService.navigate('DefectiveReturn', {
      ...params,
      title: '残次退录入',
      method: 'orderReturnDetail',
    });
}

const actions: Action<Row>[] = [
  {
    label: '查看详情',
    run({ tab, id, documentType }) {
      const order = documentType === 'retail' ? 'RetailOrderDetails' : 'FxOrderDetails';
      NavigationService.navigate(tab === 'sold' ? order : 'ReturnDetailsXS', { id });
    },
  },
  { label: '退货发起', when: isInTab<Tab>('sold'), main: true, run: startReturn },
  {
    label: '退货入库',
    when: isInTab<Tab>('shipped'),
    main: true,
    run: ({ id }) =>
      NavigationService.navigate('SalesReturnReceiptXS', {
        title: '销售退货入库',
        id,
        type: '分销商退货审核',
      }),
  },
];

const relatedDocument = ({ tab, sDocumentNum, rDocumentNum }: Row) =>
  (tab === 'returned' && sDocumentNum && `原订单号：${sDocumentNum}`) ||
  (tab === 'shipped' && rDocumentNum && `退货单号：${rDocumentNum}`);

/** Returns from the dealer's customers and distributors. */
export default function NewChannelProReturn() {
  const { type } = useParams<'NewChannelProReturn'>();
  const sellsToDistributors = useStoreState(state => sellsToDealers(state.userModel.account));
  return (
    <ListScreen<Row>
      title="退货入库"
      tabs={{
        term: 'tab',
        options: tabs.filter(({ key }) => sellsToDistributors || key !== 'shipped'),
        initial:
          type === 'returned' ? type : type === 'home' && sellsToDistributors ? 'shipped' : 'sold',
      }}
      search={{ term: 'searchStr', placeholder: '请输入销售单号/退货单号/商品型号/客户信息' }}
      load={({ tab, searchStr = '' }, pageNo) => {
        const [method, documentType, processStatus] = requests[tab as Tab];
        return loadReturnRows(
          tab as Tab,
          method,
          { searchStr, documentType, processStatus },
          pageNo,
        );
      }}
      reloadOn="focus"
      row={row => (
        <ReturnCard
          row={row}
          status={row.returnStatusName || row.statusName}
          type={row.documentTypeName}
          related={relatedDocument(row)}
          partner={row.customerName}
          counts={({ shippedBqty, borderedQty, unReturnQty }) => [
            ['销售数量', shippedBqty],
            row.tab === 'returned' ? ['退货数量', borderedQty] : ['未退货数量', unReturnQty],
          ]}
          actions={actions}
        />
      )}
      empty="空白页订单"
    />
  );
}
