import { dms } from '../../api';
import type { Id } from '../../api/records/common';
import type { ReturnableLine, ReturnableOrder } from '../../api/records/returns';
import { type Fact, type OrderedGoods, stockLines, useParams } from '../../ComponentLibrary';
import { movedRecords, records } from './movedRecords';
import { ReturnForm } from './ReturnForm';
import { loadOwnWarehouses, type ReturnEntry, readReturnEntry, returnLine } from './returnEntry';

interface Mode {
  detail: 'orderReturnDetail' | 'agentReturnOrderDetail';
  numbers: (order: ReturnableOrder) => Fact[];
  counts: (line: ReturnableLine) => OrderedGoods['counts'];
  rest: (line: ReturnableLine) => unknown;
  notes?: (line: ReturnableLine) => OrderedGoods['notes'];
  send: (id: Id | undefined, entry: ReturnEntry) => Promise<unknown>;
}

/** A customer brings goods back to a store. The return is created and completed here. */
const retailMode: Mode = {
  detail: 'orderReturnDetail',
  numbers: ({ documentNum }) => [['销售单号：', documentNum]],
  counts: line => [
    ['销售数量', line.shippedBqty],
    ['未退货数量', line.waitStockBQty],
  ],
  rest: ({ waitStockBQty }) => waitStockBQty,
  send: (_, { order, message, lines }) =>
    dms('createReturnOrderInbound', {
      returnOrder: {
        amount: '',
        isImperfect: false,
        documentNum: order.documentNum,
        message,
        returnItemList: movedRecords(lines, records.received),
      },
    }),
};

/** A distributor has already created the return, and has sent the goods. */
const distributorMode: Mode = {
  detail: 'agentReturnOrderDetail',
  numbers: ({ documentNum, refNum }) => [
    ['退货单号：', documentNum],
    ['销售单号：', refNum],
  ],
  counts: line => [
    ['销售数量', line.shippedBqty],
    ['未退货数量', line.unReturnQty],
    ['退货数量', line.waitStockBQty],
  ],
  rest: ({ receivedQtyNew }) => receivedQtyNew,
  notes: ({ receivedQtyNew = 0 }) => [`剩余可入库数量${receivedQtyNew}`],
  send: (returnOrderId, { lines }) =>
    dms('agentReturnOrderInbound', {
      returnOrderId,
      returnItemList: movedRecords(lines, records.received),
    }),
};

async function load({ detail, counts, rest, notes }: Mode, id?: Id) {
  const warehouses = await loadOwnWarehouses();
  const { data } = await dms(detail, {
    orderId: id,
    returnOrderId: id,
  });
  return readReturnEntry(data, 'itemList', line =>
    returnLine(line, {
      warehouses,
      counts: counts(line),
      remaining: rest(line),
      notes: notes?.(line),
      predefined: true,
      portions: [{ warehouse: warehouses?.[0], quantity: 0, damaged: 0 }],
    }),
  );
}

/** Records the receipt of returned goods, undamaged and damaged. */
export default function SalesReturnReceiptXS() {
  const { id, type } = useParams<'SalesReturnReceiptXS'>();
  const mode = type === '零售退货' ? retailMode : distributorMode;
  return (
    <ReturnForm
      title="销售退货入库"
      load={() => load(mode, id)}
      partner={({ customerName }) => customerName}
      facts={order => [
        ['地址：', order.addressDesc],
        ...mode.numbers(order),
        ['出库仓库：', order.outWarehouseName],
        ['所属门店：', order.storeName, { when: order.storeName }],
        ['单据日期：', order.documentDate],
      ]}
      reason="退货原因"
      fields={[
        stockLines('退货', {
          emptyMessage: '请至少选择一个商品退货',
          damaged: '残次品',
          keepOne: '请至少保留一个商品',
        }),
      ]}
      sendLabel="确认入库"
      send={entry => mode.send(id, entry)}
      done="提交成功"
      lookAt={{ name: '退货入库', route: 'NewChannelProReturn', params: { type: 'returned' } }}
    />
  );
}
