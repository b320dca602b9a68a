import { dms } from '../../api';
import { stockLines, sum, useParams } from '../../ComponentLibrary';
import { backOf, type ReturnEntry, returnLine, saleFacts } from './goodsBack';
import { movedRecords, records } from './moved';
import { ReturnForm } from './ReturnForm';

interface Sale {
  documentNum?: string;
  customerTypeCode?: string;
}

async function load(documentNum?: string) {
  const { data } = await dms('returnShowSalesOrder', { documentNum });
  const back = backOf(data, 'itemList', line =>
    returnLine(line, {
      counts: [
        ['销售数量', line.shippedBqty],
        ['未退货数量', line.borderedQty],
      ],
      rest: line.borderedQty,
      price: line.bprice ?? 0,
      given: true,
      portions: [{ quantity: 0 }],
    }),
  );
  return { ...back, message: back.order.message ?? '' };
}

function create({ order: { documentNum }, message, lines }: ReturnEntry) {
  const itemList = movedRecords(lines, records.recalled);
  const amount = sum(itemList, line => line.amount);
  const returnOrder = { documentNum, message: message || undefined, amount, itemList };
  const otherwise = '提交失败,请重新选择订单进行退货';
  return dms('channelCreationReturn', { returnOrder }, { otherwise });
}

export interface Params {
  obj: Sale;
}

/** Begins the return of goods that the dealer has sold. */
export default function SalesReturnEntry() {
  const { obj } = useParams<Params>();
  return (
    <ReturnForm
      title="销售退货录入"
      load={() => load(obj?.documentNum)}
      changes
      partner={({ customerName }) => customerName}
      facts={order =>
        saleFacts(order, {
          number: order.documentNum,
          date: order.documentDateStr,
          retail: obj?.customerTypeCode === 'retail',
        })
      }
      reason="备注"
      fields={[stockLines('退货', { nothing: '退货数量需大于0！' })]}
      sendLabel="提交"
      send={create}
      done="退货录入成功"
      lookAt={{ name: '退货入库', route: 'NewChannelProReturn', params: { type: 'returned' } }}
    />
  );
}
