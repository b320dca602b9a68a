import { dms } from '../../api';
import type { Id } from '../../api/records/common';
import { stockLines, useParams } from '../../ComponentLibrary';
import {
  type Back,
  type BackLine,
  type BackOrder,
  backOf,
  lineOf,
  records,
  written,
} from './goodsBack';
import { ReturnForm } from './ReturnForm';

interface Row {
  returnId?: Id;
  purchaseOrderId?: Id;
}

const less = (all: unknown, done: unknown) => Math.max(0, Number(all ?? 0) - Number(done ?? 0));

/** Any stock of the same product and grade will do. */
const stockFor = (line: BackLine, { warehouseCode }: BackOrder) => ({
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

const portionsOf = ({ outBoundItem = [] }: BackLine) =>
  outBoundItem.map(({ data, outNum }) => ({ stock: data, quantity: Number(outNum) || 0 }));

/** A return that waits to be sent. */
const begun = {
  async load({ returnId }: Row) {
    const { data } = await dms<{ data?: BackOrder }>('distributorReturnOrderDetail', {
      returnOrderId: `${returnId}`,
    });
    return backOf(data, 'itemList', (line, order) => {
      const rest = less(line.borderedQty, line.shippedBqty);
      return lineOf(line, {
        counts: [
          ['退货数量', line.borderedQty],
          ['未出库数量', rest],
        ],
        ...{ rest, stock: stockFor(line, order), portions: portionsOf(line) },
      });
    });
  },
  send: ({ returnId }: Row, { lines }: Back) =>
    dms('distributorReturnOrderOutbound', {
      returnOrderId: `${returnId}`,
      returnItemList: written(lines, records.shipped),
    }),
  number: '销售单号:',
  warehouse: '出库仓库 ',
};

/** A purchase of which something goes back: the return begins with its sending. */
const bought: typeof begun = {
  async load({ purchaseOrderId }) {
    const { data } = await dms<{ data?: BackOrder }>('purchaseOrderReturnDetail', {
      purchaseOrderId: `${purchaseOrderId}`,
    });
    return backOf(data, 'returnOrderItemList', (line, order) => {
      const rest = less(line.inboundQty, line.breturnQty);
      return lineOf(line, {
        counts: [
          ['采购入库数量', line.inboundQty],
          ['未退货数量', rest],
        ],
        ...{ rest, stock: stockFor(line, order), portions: portionsOf(line) },
      });
    });
  },
  send: ({ purchaseOrderId }, { order, lines }) =>
    dms('createReturnOrderByPurchaseOrder', {
      purchaseOrderId: `${purchaseOrderId}`,
      returnOrder: {
        outWarehouse: order.warehouseCode,
        message: order.message ?? '',
        returnItemList: written(lines, records.returned),
      },
    }),
  number: '采购单号:',
  warehouse: '入库仓库 ',
};

/** A distributor sends goods back, from wherever in its stock they lie. */
export default function ReturnGoodsSureFX() {
  const { type, obj = {} } = useParams<{ type: 'CK' | 'FQ'; obj: Row }>();
  const kind = type === 'FQ' ? bought : begun;
  return (
    <ReturnForm
      title="分销商出库"
      load={() => kind.load(obj)}
      changes
      partner={({ supplierName }) => supplierName}
      facts={order => [
        ['地址：', order.address],
        [kind.number, order.documentNum],
        [
          '发起方:',
          '代理发起',
          { when: type === 'CK' && `${order.isDistributorReturns}` === '0', colour: '#D9161C' },
        ],
        [kind.warehouse, order.warehouseName],
        ['单据日期:', order.documentDate],
        ['备注', order.message],
      ]}
      fields={[stockLines('出库')]}
      sendLabel="提交并出库"
      send={back => kind.send(obj, back)}
      done="退货出库成功"
      lookAt="渠道退货出库"
    />
  );
}
