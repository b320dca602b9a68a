import { dms } from '../../api';
import type { Id } from '../../api/records/common';
import { type Shipping, ShippingScreen, useParams } from '../../ComponentLibrary';
import { saidOf, seekAdvice } from './advice';
import { documentsOf } from './outbound';

async function load(purchaseOrderId?: Id): Promise<Shipping> {
  const asked = await dms('getPurchaseOrderProcess', { purchaseOrderId });
  const order = asked.data;
  const { isProtoType: display, soNum, saleNum, deliveryMode, isCreateDocumentSelf: own } = order;
  const sent = `${order.wmrOutWarehouseType}` === '20' && deliveryMode !== '01';
  const { advice } = await saidOf(saleNum);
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
        when: () => (sent || display) && own && order.status === 'finished',
      },
    ],
    notes: documentsOf(order.outBoundItem, document => {
      const followed = display ? soNum : document.lastOmsStatusName && deliveryMode !== '01';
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
        ...(display && { route: { order: soNum ?? '', system: 'DMS' } }),
        ...(!(followed && own) && { track: undefined }),
      };
    }),
  };
}

/** How an agent sends what a distributor ordered from it. */
export default function Channel() {
  const { id, code } = useParams<'Channel'>();
  return <ShippingScreen load={() => load(id)} code={code} />;
}
