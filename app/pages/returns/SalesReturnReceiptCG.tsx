import { dms } from '../../api';
import type { Id } from '../../api/records/common';
import { stockLines, useParams } from '../../ComponentLibrary';
import { movedRecords, records } from './movedRecords';
import { ReturnForm } from './ReturnForm';
import { loadOwnWarehouses, type ReturnEntry, readReturnEntry, returnLine } from './returnEntry';

async function load(purchaseOrderId?: Id) {
  const warehouses = (await loadOwnWarehouses()) ?? [];
  const { data } = await dms('purchaseOrderReturnDetail', {
    purchaseOrderId,
  });
  return readReturnEntry(data, 'returnOrderItemList', line =>
    returnLine(line, {
      counts: [
        ['销售数量', line.bQty],
        ['未退货数量', line.borderedQty],
      ],
      warehouses,
      remaining: line.borderedQty,
      predefined: true,
      portions: [{ warehouse: warehouses[0], quantity: 0 }],
    }),
  );
}

/** The gateway needs all lines, including those of which nothing is returned. */
const createReturn = (purchaseOrderId: Id | undefined, { order, message, lines }: ReturnEntry) =>
  dms('createReturnOrderByPurchaseOrder', {
    purchaseOrderId,
    returnOrder: {
      outWarehouse: order.warehouseCode,
      message,
      returnItemList: movedRecords(lines, records.returnedPurchase, { empty: true }),
    },
  });

/** Returns goods of a purchase to the supplier. */
export default function SalesReturnReceiptCG() {
  const { id } = useParams<'SalesReturnReceiptCG'>();
  return (
    <ReturnForm
      title="采购退货出库"
      load={() => load(id)}
      partner={({ supplierName }) => supplierName}
      facts={order => [
        ['地址：', order.address],
        ['采购单号：', order.documentNum],
        ['出库仓库：', order.warehouseName],
        ['单据日期：', order.documentDate],
      ]}
      reason="退货原因"
      fields={[
        stockLines('退货', {
          emptyMessage: '请至少选择一个商品退货',
          keepOne: '请至少保留一个商品',
        }),
      ]}
      sendLabel="确认出库"
      send={entry => createReturn(id, entry)}
      done="提交成功"
      lookAt={{ name: '采购退货', route: 'PurchaseReturn', params: { tab: 'returned' } }}
    />
  );
}
