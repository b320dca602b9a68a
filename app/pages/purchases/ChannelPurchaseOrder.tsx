import { MainApiClient as api, baseData, dms, options, pages } from '../../api';
import type { AgentOrder } from '../../api/records/orders';
import {
  choice,
  dateRange,
  ladingCriteria,
  SigningList,
  type Terms,
  text,
} from '../../ComponentLibrary';
import { AgentOrderCard } from './channel/AgentOrderCard';

const statusFilter = choice('订单状态', 'status', {
  submitted: '待代理商审核',
  examined: '待发货',
  disagreed: '已驳回',
  operated: '已完成',
  finished: '待收货',
  freeze: '已取消',
});
const deliveryNoteFilter = choice('发货单状态', 'outBoundStatus', {
  freeze: '已失效',
  dispatched: '已分货',
  finished: '已完成',
});
const supplierFilter = choice('供应商', 'supplierCode', () => baseData('agents'));
const criteria = [
  text('采购单号/产品型号', 'documentNum'),
  dateRange('单据日期', 'startDocumentDate', 'endDocumentDate'),
  ...ladingCriteria('ladingItemStatus'),
  choice('物料组', 'materialGroupCode', () => options(api.comm_queryMatklCodend_GET)),
];

const loadOrders = ({ signing, ...terms }: Terms, pageNo: number) =>
  pages<AgentOrder>(
    dms('findDistributorPurchaseOrderList', {
      terms: signing ? { toSignLading: 'Y', ladingItemStatus: '1' } : terms,
      page: { pageNo, pageSize: 10, sortOrder: 'desc', sortName: 'id' },
      _loading: true,
    }),
  );

/** A distributor's orders from its agent. */
export default function ChannelPurchaseOrder() {
  return (
    <SigningList<AgentOrder>
      title="渠道订单"
      source="P"
      bar={[statusFilter, deliveryNoteFilter, supplierFilter]}
      drawer={criteria}
      sendsEmpty
      load={loadOrders}
      row={order => <AgentOrderCard order={order} />}
      reloadOn="focus"
      empty="空白页订单"
    />
  );
}
