import { View } from 'react-native';
import { MainApiClient as api, ask, dict, type Option } from '../../api';
import type { Id } from '../../api/records/common';
import type { MakerOrderDetail, MakerOrderLine } from '../../api/records/orders';
import {
  Card,
  CostlyForm,
  type Field,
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
  /** Only set to cancel the whole order. */
  orderCode?: string;
  /** Only set to cancel one of its lines. */
  itemid?: Id;
  /**
   * "90605": cancels some pieces of a combination: `idsCancelNum` pieces of the lines `ids`.
   * `dataList` contains these lines, by group.
   */
  type?: string | number;
  ids?: string;
  idsCancelNum?: string;
  dataList?: { child?: (MakerOrderLine & { selectNum?: number })[] }[];
}

interface Cancellation {
  order: MakerOrderDetail;
  reason?: Option;
  explanation: string;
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
    key: 'explanation',
    kind: 'long',
    placeholder: '请在此处填写您取消订单的原因',
    shown: isOther,
  },
];

/** The maker has already planned the production for such an order. */
const isBreach = ({ orderTypeCode, orderStatusCode }: MakerOrderDetail['orderHeader']) =>
  orderTypeCode === 'routine' &&
  ['ALREADYPLANPRODUCT', 'ARRANGEDPRODUCT', 'UNCHKED'].includes(orderStatusCode);

const breachWarning =
  '取消‘评审通过’,‘已安排生产’,‘待排发货计划’状态的常规订单，会判定为商家违约，请确认是否取消?';

const goodsOf = (line: MakerOrderLine, quantity = line.qty): OrderedGoods => ({
  picture: { productId: line.productId },
  name: line.b2bName ?? '',
  specs: [line.color, line.priceGroupName],
  price: line.billPrice,
  quantity,
  notes: [orderDiscount(line)],
});

interface AmountProps extends MakerOrderDetail {
  /** Only a part of the order is cancelled. */
  isPart: boolean;
}

/** The amounts of the whole order. */
const Amount = ({ orderHeader: { isPujie, orderAdvanceAmt, orderAmt }, isPart }: AmountProps) => (
  <View style={[s.udr, s.uje, s.pt(10), s.bt(0.5), s.bdColor(palette.chip), { gap: 12 }]}>
    {isPart && <Text style={s.color(palette.muted)}>整单</Text>}
    {`${isPujie}` === '0' && <Text style={s.color(palette.muted)}>预付款 ￥{orderAdvanceAmt}</Text>}
    <Text style={s.color(palette.ink)}>合计 ￥{money(orderAmt)}</Text>
  </View>
);

/** Cancels an order from the maker, or a part of it. */
export default function Ordercancel() {
  const {
    id,
    orderCode,
    itemid: lineId,
    type,
    ids,
    idsCancelNum,
    dataList: groups = [],
  } = useParams<Params>();
  const cancelsPieces = !orderCode && `${type}` === '90605';
  const findLine = ({ orderLines }: MakerOrderDetail) => byKey(orderLines, lineId, 'id');

  async function load(): Promise<Cancellation> {
    const order = await loadMakerOrderDetail({ id });
    if (lineId) mustExist(findLine(order));
    return { order, explanation: '' };
  }

  function cancelledGoods(order: MakerOrderDetail): OrderedGoods[] {
    const line = lineId && findLine(order);
    if (line) return [goodsOf(line)];
    if (!cancelsPieces) return order.orderLines.map(orderLine => goodsOf(orderLine));
    return groups
      .flatMap(({ child = [] }) => child)
      .filter(({ selectNum }) => selectNum)
      .map(orderLine => ({
        ...goodsOf(orderLine, orderLine.selectNum),
        group: {
          code: orderLine.productGroup,
          name: orderLine.productGroupRemark,
          each: orderLine.packageNum,
        },
      }));
  }

  return (
    <CostlyForm<Cancellation, unknown>
      title="取消订单"
      load={load}
      header={({ order }) => (
        <Card title="取消商品">
          <GoodsLines goods={cancelledGoods(order)} />
          {!cancelsPieces && <Amount {...order} isPart={!!lineId} />}
        </Card>
      )}
      fields={fields}
      confirm={({ order }) => [
        { title: '提示：', content: '您确定取消订单?' },
        isBreach(order.orderHeader) && { title: '提示：', content: breachWarning },
      ]}
      send={values => {
        const { order, reason, explanation } = values;
        const cancelReason = isOther(values) ? explanation : reason?.name;
        if (orderCode) return ask(api.order_cancelOrdernd_GET, { orderCode, cancelReason });
        if (cancelsPieces) return cancelLines({ ids, nums: idsCancelNum, cancelReason });
        return cancelLines({ id: findLine(order)?.id, cancelReason });
      }}
      done="取消成功!"
      lookAt={{ name: '采购订单', route: 'OrderList' }}
      // A second request would cancel the same number of pieces again.
      neverResend={cancelsPieces}
    />
  );
}
