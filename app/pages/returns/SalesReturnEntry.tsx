import { dms } from '../../api';
import { stockLines, sum, useParams } from '../../ComponentLibrary';
import { movedRecords, records } from './movedRecords';
import { ReturnForm } from './ReturnForm';
import { type ReturnEntry, readReturnEntry, returnLine, saleFacts } from './returnEntry';

interface Sale {
  documentNum?: string;
  customerTypeCode?: string;
}

async function load(documentNum?: string) {
  const { data } = await dms('returnShowSalesOrder', { documentNum });
  const entry = readReturnEntry(data, 'itemList', line =>
    returnLine(line, {
      counts: [
        ['销售数量', line.shippedBqty],
        ['未退货数量', line.borderedQty],
      ],
      remaining: line.borderedQty,
      price: line.bprice ?? 0,
      predefined: true,
      portions: [{ quantity: 0 }],
    }),
  );
  return { ...entry, message: entry.order.message ?? '' };
}

function createReturn({ order: { documentNum }, message, lines }: ReturnEntry) {
  const itemList = movedRecords(lines, records.requestedReturn);
  const amount = sum(itemList, line => line.amount);
  const returnOrder = { documentNum, message: message || undefined, amount, itemList };
  const failureMessage = '提交失败,请重新选择订单进行退货';
  return dms('channelCreationReturn', { returnOrder }, { otherwise: failureMessage });
}

export interface Params {
  obj: Sale;
}

export default function SalesReturnEntry() {
  const { obj: sale } = useParams<Params>();
  return (
    <ReturnForm
      title="销售退货录入"
      load={() => load(sale?.documentNum)}
      canChangeDocument
      partner={({ customerName }) => customerName}
      facts={order =>
        saleFacts(order, {
          number: order.documentNum,
          date: order.documentDateStr,
          isRetail: sale?.customerTypeCode === 'retail',
        })
      }
      reason="备注"
      fields={[stockLines('退货', { emptyMessage: '退货数量需大于0！' })]}
      sendLabel="提交"
      send={createReturn}
      done="退货录入成功"
      lookAt={{ name: '退货入库', route: 'NewChannelProReturn', params: { type: 'returned' } }}
    />
  );
}
