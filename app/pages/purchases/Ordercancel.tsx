import { View } from 'react-native';
import { MainApiClient as api, ask, dict, type Option } from '../../api';
import type { Id } from '../../api/records/common';
import type { MakerOrderDetail, MakerOrderLine } from '../../api/records/orders';
import {
  Card,
  type Field,
  FormScreen,
  GoodsLines,
  loadMakerOrderDetail,
  money,
  mustExist,
  type OrderedGoods,
  palette,
  AtomicStyles as s,
  Text,
  useParams,
} from '../../ComponentLibrary';
import { byKey } from '../../core/CommonUtils';
import { cancelLines } from './cancelLines';
import { orderDiscount } from './maker/notes';

export interface Params {
  id: Id;
  /** The whole order, */
  orderCode?: string;
  /** one of its lines, */
  itemid?: Id;
  /** or, with the type "90605", so many pieces of some, which stand in `dataList` by groups. */
  type?: string | number;
  ids?: string;
  idsCancelNum?: string;
  dataList?: { child?: (MakerOrderLine & { selectNum?: number })[] }[];
}

interface Cancellation {
  order: MakerOrderDetail;
  reason?: Option;
  words: string;
}

const isOther = ({ reason }: Cancellation) => reason?.name === '其他原因';

const fields: Field<Cancellation>[] = [
  {
    label: '取消原因',
    key: 'reason',
    kind: 'choice',
    options: () => dict('orderCancellationReasons'),
    placeholder: '请选择原因',
    required: '请选择原因',
  },
  {
    label: '原因说明',
    key: 'words',
    kind: 'long',
    placeholder: '请在此处填写您取消订单的原因',
    shown: isOther,
  },
];

/** The maker has begun to make what such an order asks for. */
const isBreach = ({ orderTypeCode, orderStatusCode }: MakerOrderDetail['orderHeader']) =>
  orderTypeCode === 'routine' &&
  ['ALREADYPLANPRODUCT', 'ARRANGEDPRODUCT', 'UNCHKED'].includes(orderStatusCode);

const breach =
  '取消‘评审通过’,‘已安排生产’,‘待排发货计划’状态的常规订单，会判定为商家违约，请确认是否取消?';

const goodsOf = (line: MakerOrderLine, quantity = line.qty): OrderedGoods => ({
  picture: { productId: line.productId },
  name: line.b2bName ?? '',
  specs: [line.color, line.priceGroupName],
  price: line.billPrice,
  quantity,
  notes: [orderDiscount(line)],
});

const Amount = ({ orderHeader: { isPujie, orderAdvanceAmt, orderAmt } }: MakerOrderDetail) => (
  <View style={[s.udr, s.uje, s.pt(10), s.bt(0.5), s.bdColor(palette.chip), { gap: 12 }]}>
    {`${isPujie}` === '0' && <Text style={s.color(palette.muted)}>预付款 ￥{orderAdvanceAmt}</Text>}
    <Text style={s.color(palette.ink)}>合计 ￥{money(orderAmt)}</Text>
  </View>
);

/** Calls off an order from the maker, or a part of it. */
export default function Ordercancel() {
  const { id, orderCode, itemid, type, ids, idsCancelNum, dataList = [] } = useParams<Params>();
  const pieces = !orderCode && `${type}` === '90605';
  const lineOf = ({ orderLines }: MakerOrderDetail) => byKey(orderLines, itemid, 'id');

  async function load(): Promise<Cancellation> {
    const order = await loadMakerOrderDetail({ id });
    if (itemid) mustExist(lineOf(order));
    return { order, words: '' };
  }

  function goods(order: MakerOrderDetail): OrderedGoods[] {
    const line = itemid && lineOf(order);
    if (line) return [goodsOf(line)];
    if (!pieces) return order.orderLines.map(one => goodsOf(one));
    return dataList
      .flatMap(({ child = [] }) => child)
      .filter(({ selectNum }) => selectNum)
      .map(one => ({
        ...goodsOf(one, one.selectNum),
        group: { code: one.productGroup, name: one.productGroupRemark, each: one.packageNum },
      }));
  }

  return (
    <FormScreen<Cancellation, unknown>
      title="取消订单"
      load={load}
      header={({ order }) => (
        <Card title="取消商品">
          <GoodsLines goods={goods(order)} />
          {!pieces && <Amount {...order} />}
        </Card>
      )}
      fields={fields}
      confirm={({ order }) => [
        { title: '提示：', content: '您确定取消订单?' },
        isBreach(order.orderHeader) && { title: '提示：', content: breach },
      ]}
      send={values => {
        const { order, reason, words } = values;
        const cancelReason = isOther(values) ? words : reason?.name;
        if (orderCode) return ask(api.order_cancelOrdernd_GET, { orderCode, cancelReason });
        if (pieces) return cancelLines({ ids, nums: idsCancelNum, cancelReason });
        return cancelLines({ id: lineOf(order)?.id, cancelReason });
      }}
      done="取消成功!"
      lookAt={{ name: '采购订单', route: 'OrderList' }}
      // Sent twice, so many pieces would go twice.
      neverResend={pieces}
    />
  );
}
