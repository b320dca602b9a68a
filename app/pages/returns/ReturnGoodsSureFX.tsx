import { dms } from '../../api';
import type { Id } from '../../api/records/common';
import type { ReturnableLine, ReturnableOrder } from '../../api/records/returns';
import { palette, stockLines, useParams } from '../../ComponentLibrary';
import { movedRecords, records } from './movedRecords';
import { ReturnForm } from './ReturnForm';
import { type ReturnEntry, readReturnEntry, returnLine } from './returnEntry';

interface Row {
  returnId?: Id;
  purchaseOrderId?: Id;
}

/** Any stock of the same product and grade can be returned. */
const stockQuery = (line: ReturnableLine, { warehouseCode }: ReturnableOrder) => ({
  wmrWarehouseType: '70',
  invStatusType: line.invStatusType || -1,
  invStatusId: line.invStatusId,
  type: line.model,
  warehouseId: warehouseCode,
  productCode: line.productCode,
  pageType: 'NewTheorderdetails' as const,
  zzprdmodel: line.zzprdmodel,
  isFuzzy: '1',
  bigQtyLockMin: '0',
});

const portionsOf = ({ outBoundItem = [] }: ReturnableLine) =>
  outBoundItem.map(({ data, outNum }) => ({ stock: data, quantity: Number(outNum) || 0 }));

interface Kind {
  load: (row: Row) => Promise<{ data?: ReturnableOrder }>;
  lines: 'itemList' | 'returnOrderItemList';
  /** The quantity that can be returned, and the part of it that was returned before. */
  pieces: (line: ReturnableLine) => [total: unknown, returned: unknown];
  /** Labels of the total and the remaining quantity. */
  counts: [total: string, remaining: string];
  number: string;
  warehouse: string;
  send: (row: Row, entry: ReturnEntry) => Promise<unknown>;
}

const sendOptions = { otherwise: '退货出库失败' };

const kinds: Record<'CK' | 'FQ', Kind> = {
  /** Ships the goods of an existing return. */
  CK: {
    load: ({ returnId }) => dms('distributorReturnOrderDetail', { returnOrderId: `${returnId}` }),
    lines: 'itemList',
    pieces: ({ borderedQty, shippedBqty }) => [borderedQty, shippedBqty],
    counts: ['退货数量', '未出库数量'],
    number: '销售单号:',
    warehouse: '出库仓库',
    send: ({ returnId }, { lines }) =>
      dms(
        'distributorReturnOrderOutbound',
        {
          returnOrderId: `${returnId}`,
          returnItemList: movedRecords(lines, records.shippedReturn),
        },
        sendOptions,
      ),
  },
  /** Creates a return for a purchase, and ships its goods. */
  FQ: {
    load: ({ purchaseOrderId }) =>
      dms('purchaseOrderReturnDetail', { purchaseOrderId: `${purchaseOrderId}` }),
    lines: 'returnOrderItemList',
    pieces: ({ inboundQty, breturnQty }) => [inboundQty, breturnQty],
    counts: ['采购入库数量', '未退货数量'],
    number: '采购单号:',
    warehouse: '入库仓库',
    send: ({ purchaseOrderId }, { order, lines }) =>
      dms(
        'createReturnOrderByPurchaseOrder',
        {
          purchaseOrderId: `${purchaseOrderId}`,
          returnOrder: {
            outWarehouse: order.warehouseCode,
            message: order.message ?? '',
            returnItemList: movedRecords(lines, records.returnedPurchase),
          },
        },
        sendOptions,
      ),
  },
};

async function loadEntry({ load, lines, pieces, counts }: Kind, row: Row) {
  const { data } = await load(row);
  return readReturnEntry(data, lines, (line, order) => {
    const [total, returned] = pieces(line);
    const rest = Number(total ?? 0) - Number(returned ?? 0);
    return returnLine(line, {
      counts: [
        [counts[0], total],
        [counts[1], rest],
      ],
      remaining: rest,
      stock: stockQuery(line, order),
      portions: portionsOf(line),
    });
  });
}

export interface Params {
  type: 'CK' | 'FQ';
  obj: Row;
}

/** A distributor returns goods, which it picks from its stock. */
export default function ReturnGoodsSureFX() {
  const { type, obj: row = {} } = useParams<Params>();
  const kind = kinds[type === 'FQ' ? 'FQ' : 'CK'];
  return (
    <ReturnForm
      title="分销商出库"
      load={() => loadEntry(kind, row)}
      canChangeDocument
      partner={({ supplierName }) => supplierName}
      facts={order => [
        ['地址：', order.address],
        [kind.number, order.documentNum],
        [
          '发起方:',
          '代理发起',
          { when: type === 'CK' && `${order.isDistributorReturns}` === '0', colour: palette.alert },
        ],
        [kind.warehouse, order.warehouseName],
        ['单据日期:', order.documentDate],
        ['备注', order.message],
      ]}
      fields={[stockLines('出库', { emptyMessage: '出库数量需大于0！' })]}
      sendLabel="提交并出库"
      send={entry => kind.send(row, entry)}
      done="退货出库成功"
      lookAt={{ name: '采购退货', route: 'PurchaseReturn', params: { tab: 'returned' } }}
    />
  );
}
