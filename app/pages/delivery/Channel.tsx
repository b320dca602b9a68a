import { dms } from '../../api';
import type { Id } from '../../api/records/common';
import { type Shipping, ShippingScreen, useParams } from '../../ComponentLibrary';
import { loadAdvice, seekAdvice } from './advice';
import { documentsOf } from './outbound';

async function load(purchaseOrderId?: Id): Promise<Shipping> {
  const response = await dms('getPurchaseOrderProcess', { purchaseOrderId });
  const order = response.data;
  const {
    isProtoType: isDisplay,
    soNum,
    saleNum,
    deliveryMode,
    isCreateDocumentSelf: isOwnDocument,
  } = order;
  const isDelivered = `${order.wmrOutWarehouseType}` === '20' && deliveryMode !== '01';
  const { advice } = await loadAdvice(saleNum);
  return {
    kind: '渠道采购订单',
    code: order.documentNum,
    status: order.statusValue,
    rows: [
      ['关联单号', saleNum, { copy: true }],
      ['审核人', order.examBy],
      ['审核时间', order.examTime],
    ],
    advice,
    actions: [
      {
        ...seekAdvice(saleNum),
        when: () => (isDelivered || isDisplay) && isOwnDocument && order.status === 'finished',
      },
    ],
    notes: documentsOf(order.outBoundItem, document => {
      const isTracked = isDisplay ? soNum : document.lastOmsStatusName && deliveryMode !== '01';
      return {
        rows: [
          ['状态：', document.status],
          ['出库单号：', document.documentNum, { copy: true }],
          ['出库仓库：', document.warehouseName],
          ['收货地址：', document.address],
          ['下单时间：', document.documentDate],
        ],
        counts: line => [
          ['已入库', line.shippedQty],
          ['已发货', line.outQty],
          ['已取消', line.cancelQty],
        ],
        ...(isDisplay && { route: { order: soNum ?? '', system: 'DMS' } }),
        ...(!(isTracked && isOwnDocument) && { track: undefined }),
      };
    }),
  };
}

/** The delivery of a distributor's order by its agent. */
export default function Channel() {
  const { id, code } = useParams<'Channel'>();
  return <ShippingScreen load={() => load(id)} code={code} />;
}
