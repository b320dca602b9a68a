import type { Id } from '../../api/records/common';
import type { MakerOrderDetail } from '../../api/records/orders';
import type { ErpLine, MakerStation } from '../../api/records/shipping';
import {
  type ErpOrder,
  erpOrdersOf,
  loadMakerOrderDetail,
  type OrderedGoods,
  type ShippedPart,
  type Shipping,
  timelineEntry,
  volume,
} from '../../ComponentLibrary';

/** A delivery note, with what only the maker's orders know of it. */
export interface MakerNote extends ShippedPart, ErpOrder {
  stations: MakerStation[];
}

interface MakerShipping extends Shipping {
  notes: MakerNote[];
  /** The dealer fetches it. */
  pickedUp: boolean;
}

/** Orders of these types have prices of their own. */
const ownPrices = ['8304', '8306'];

const goodsOf = (line: ErpLine, { orderTypeId }: MakerOrderDetail['orderHeader']): OrderedGoods => {
  const { productCode, brandName, color, loadVolume } = line.productInfo ?? {};
  return {
    picture: { productId: productCode },
    name: line.zzprdmodel,
    specs: [
      brandName,
      color,
      volume(loadVolume),
      !ownPrices.includes(`${orderTypeId}`) && line.priceGroup,
    ],
    volume: loadVolume,
    price: line.billPrice ?? 0,
    quantity: line.erpQty ?? 0,
    zeros: true,
    counts: [
      ['已审核', line.erpQty],
      ['已取消', line.cancelQty],
    ],
  };
};

function noteOf(erp: ErpOrder, order: MakerOrderDetail, pickedUp: boolean): MakerNote {
  const { id, sapOrderCode, state } = erp;
  const lines = order.sapOrderItems?.[id] ?? [];
  const stations = order.logisticsStatus?.[id] ?? [];
  return {
    ...erp,
    label: sapOrderCode || id,
    rows: [
      ['状态：', state],
      ['审核单号：', sapOrderCode, { copy: true }],
      ['入库单号：', lines[0]?.documentNum],
      ['下单时间：', lines[0]?.createdDate],
    ],
    goods: lines.map(line => goodsOf(line, order.orderHeader)),
    track:
      sapOrderCode && !pickedUp
        ? async () => stations.map(one => timelineEntry(one.statusName, one.remark, one.statusDate))
        : undefined,
    stations,
  };
}

/** How the maker sends an order, by its id or its number. */
export async function makerShipping(asked: {
  id?: Id;
  orderCode?: string;
}): Promise<MakerShipping> {
  const order = await loadMakerOrderDetail(asked);
  const { orderType, orderCode, deliveryTypeCode } = order.orderHeader;
  const pickedUp = deliveryTypeCode === '01';
  return {
    kind: orderType,
    code: orderCode,
    status: order.orderStatus ?? '',
    pickedUp,
    notes: erpOrdersOf(order).map(erp => noteOf(erp, order, pickedUp)),
  };
}
