import { dms } from '../../api';
import type { Id } from '../../api/records/common';
import {
  firstLoaded,
  isBlank,
  loadNowOrLater,
  stockLines,
  Toast,
  useParams,
} from '../../ComponentLibrary';
import { movedRecords, records } from './movedRecords';
import { ReturnForm } from './ReturnForm';
import {
  isByAgent,
  loadOwnWarehouses,
  readReturnEntry,
  returnLine,
  saleFacts,
} from './returnEntry';

interface Row {
  returnId?: Id;
  returnNum?: string;
  customerTypeCode?: string;
}

async function load(returnId?: Id) {
  const { data } = await dms('agentReturnOrderDetail', {
    returnOrderId: `${returnId}`,
  });
  const warehouses = await loadNowOrLater(
    async () => (await loadOwnWarehouses(data?.orgId ?? '')) ?? [],
  );
  const areLoaded = Array.isArray(warehouses);
  const hasNoWarehouse = areLoaded && !warehouses.length;
  if (hasNoWarehouse) Toast.fail('暂无可入库仓库,请联系管理员');
  return readReturnEntry(data, 'itemList', line =>
    returnLine(line, {
      counts: [
        ['退货数量', line.borderedQty],
        ['已入库数量', line.shippedBqty],
      ],
      warehouses: hasNoWarehouse ? undefined : warehouses,
      // `shippedBqty` may also be the quantity that was sold.
      remaining: isBlank(line.receivedQtyNew)
        ? Number(line.borderedQty) - Number(line.shippedBqty ?? 0)
        : line.receivedQtyNew,
      predefined: areLoaded ? 'fixed' : true,
      price: line.bprice ?? 0,
      portions: (line.outBoundItem?.length ? line.outBoundItem : [{}]).map(
        ({ zpReturnNum, cctReturnNum, ckObj }) => ({
          warehouse: ckObj ? { key: ckObj.cId, name: ckObj.name } : firstLoaded(warehouses),
          quantity: Number(zpReturnNum) || 0,
          damaged: Number(cctReturnNum) || 0,
        }),
      ),
    }),
  );
}

export interface Params {
  obj: Row;
}

/** An agent records the receipt of a distributor's return, or cancels a return that it has requested. */
export default function ReturnGoodsSureDL() {
  const { obj: row } = useParams<Params>();
  return (
    <ReturnForm
      title="销售退货入库"
      load={() => load(row?.returnId)}
      canChangeDocument
      partner={({ customerName }) => customerName}
      facts={order => [
        ...saleFacts(order, {
          number: order.refNum,
          date: order.documentDate,
          isRetail: row?.customerTypeCode === 'retail',
        }),
        ['备注', order.message],
      ]}
      fields={[stockLines('退货', { damaged: '残次' })]}
      secondButton={{
        label: '驳回',
        when: ({ order }) => isByAgent(order),
        send: ({ order: { message } }) =>
          dms(
            'cancelReturn',
            { documentNum: row?.returnNum ?? '', message },
            { otherwise: '驳回失败' },
          ),
        done: '驳回成功',
      }}
      sendLabel="确认入库"
      send={({ lines }) =>
        dms(
          'agentReturnOrderInbound',
          {
            returnOrderId: `${row?.returnId}`,
            returnItemList: movedRecords(lines, records.receivedByAgent),
          },
          { otherwise: '退货入库失败' },
        )
      }
      done="退货入库成功"
      lookAt={{ name: '退货入库', route: 'NewChannelProReturn', params: { type: 'returned' } }}
    />
  );
}
