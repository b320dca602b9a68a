import { dms } from '../../api';
import type { GatewayOperation } from '../../api/operations';
import type { Id } from '../../api/records/common';
import type { ReturnableLine, ReturnableOrder } from '../../api/records/returns';
import { palette, stockLines, useParams } from '../../ComponentLibrary';
import { backOf, type ReturnEntry, returnLine } from './goodsBack';
import { movedRecords, records } from './moved';
import { ReturnForm } from './ReturnForm';

interface Row {
  returnId?: Id;
  purchaseOrderId?: Id;
}

/** Any stock of the same product and grade will do. */
const stockFor = (line: ReturnableLine, { warehouseCode }: ReturnableOrder) => ({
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
  /** The document that the goods leave for. */
  about: (row: Row) => { returnOrderId?: string; purchaseOrderId?: string };
  detail: 'distributorReturnOrderDetail' | 'purchaseOrderReturnDetail';
  lines: 'itemList' | 'returnOrderItemList';
  /** Pieces that can go, and those that have gone. */
  pieces: (line: ReturnableLine) => [all: unknown, gone: unknown];
  counts: [all: string, left: string];
  number: string;
  warehouse: string;
  send: GatewayOperation;
  body: (back: ReturnEntry) => object;
}

const kinds: Record<'CK' | 'FQ', Kind> = {
  /** A return that waits to be sent. */
  CK: {
    about: ({ returnId }) => ({ returnOrderId: `${returnId}` }),
    detail: 'distributorReturnOrderDetail',
    lines: 'itemList',
    pieces: ({ borderedQty, shippedBqty }) => [borderedQty, shippedBqty],
    counts: ['退货数量', '未出库数量'],
    number: '销售单号:',
    warehouse: '出库仓库',
    send: 'distributorReturnOrderOutbound',
    body: ({ lines }) => ({ returnItemList: movedRecords(lines, records.shipped) }),
  },
  /** A purchase of which something goes back: the return begins with its sending. */
  FQ: {
    about: ({ purchaseOrderId }) => ({ purchaseOrderId: `${purchaseOrderId}` }),
    detail: 'purchaseOrderReturnDetail',
    lines: 'returnOrderItemList',
    pieces: ({ inboundQty, breturnQty }) => [inboundQty, breturnQty],
    counts: ['采购入库数量', '未退货数量'],
    number: '采购单号:',
    warehouse: '入库仓库',
    send: 'createReturnOrderByPurchaseOrder',
    body: ({ order, lines }) => ({
      returnOrder: {
        outWarehouse: order.warehouseCode,
        message: order.message ?? '',
        returnItemList: movedRecords(lines, records.returned),
      },
    }),
  },
};

async function load({ detail, about, lines, pieces, counts }: Kind, row: Row) {
  const { data } = await dms(detail, about(row));
  return backOf(data, lines, (line, order) => {
    const [all, gone] = pieces(line);
    const rest = Number(all ?? 0) - Number(gone ?? 0);
    return returnLine(line, {
      counts: [
        [counts[0], all],
        [counts[1], rest],
      ],
      rest,
      stock: stockFor(line, order),
      portions: portionsOf(line),
    });
  });
}

export interface Params {
  type: 'CK' | 'FQ';
  obj: Row;
}

/** A distributor sends goods back, from wherever in its stock they lie. */
export default function ReturnGoodsSureFX() {
  const { type, obj = {} } = useParams<Params>();
  const kind = kinds[type === 'FQ' ? 'FQ' : 'CK'];
  return (
    <ReturnForm
      title="分销商出库"
      load={() => load(kind, obj)}
      changes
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
      fields={[stockLines('出库')]}
      sendLabel="提交并出库"
      send={back =>
        dms(kind.send, { ...kind.about(obj), ...kind.body(back) }, { otherwise: '退货出库失败' })
      }
      done="退货出库成功"
      lookAt={{ name: '采购退货', route: 'PurchaseReturn', params: { tab: 'returned' } }}
    />
  );
}
