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

/** A delivery note, with data that only the maker's orders have. */
export interface MakerNote extends ShippedPart, ErpOrder {
  stations: MakerStation[];
}

interface MakerShipping extends Shipping {
  notes: MakerNote[];
  /** The dealer picks up the goods. */
  isPickup: boolean;
}

/** Types of orders whose prices don't depend on a price group. */
const typesWithOwnPrices = ['8304', '8306'];

const goodsOf = (line: ErpLine, { orderTypeId }: MakerOrderDetail['orderHeader']): OrderedGoods => {
  const { productCode, brandName, color, loadVolume } = line.productInfo ?? {};
  return {
    picture: { productId: productCode },
    name: line.zzprdmodel,
    specs: [
      brandName,
      color,
      volume(loadVolume),
      !typesWithOwnPrices.includes(`${orderTypeId}`) && line.priceGroup,
    ],
    volume: loadVolume,
    price: line.billPrice ?? 0,
    quantity: line.erpQty ?? 0,
    showsZeros: true,
    counts: [
      ['已审核', line.erpQty],
      ['已取消', line.cancelQty],
    ],
  };
};

function noteOf(erp: ErpOrder, order: MakerOrderDetail, isPickup: boolean): MakerNote {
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
      sapOrderCode && !isPickup
        ? async () =>
            stations.map(entry => timelineEntry(entry.statusName, entry.remark, entry.statusDate))
        : undefined,
    stations,
  };
}

export async function loadMakerShipping(query: {
  id?: Id;
  orderCode?: string;
}): Promise<MakerShipping> {
  const order = await loadMakerOrderDetail(query);
  const { orderType, orderCode, deliveryTypeCode } = order.orderHeader;
  const isPickup = deliveryTypeCode === '01';
  return {
    kind: orderType,
    code: orderCode,
    status: order.orderStatus ?? '',
    isPickup,
    notes: erpOrdersOf(order).map(erp => noteOf(erp, order, isPickup)),
  };
}
