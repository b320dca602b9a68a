import type { Id } from '../../api/records/common';
import type { MakerOrderDetail } from '../../api/records/orders';
import { type Goods, makerOrder, type Note, type Shipping, volume } from '../../ComponentLibrary';

interface Line {
  sapOrderCode?: string;
  statusName?: string;
  documentNum?: string;
  createdDate?: string;
  zzprdmodel: string;
  billPrice?: number;
  erpQty?: number;
  cancelQty?: number;
  priceGroup?: string;
  productInfo?: {
    productCode?: string;
    brandName?: string;
    color?: string;
    loadVolume?: number;
  };
}

interface Station {
  statusName: string;
  statusCode?: string;
  statusDate?: string;
  remark?: string;
  /** Who carries what isn't sent by lorry. */
  courierCompany?: string;
  courierCode?: string;
}

type ByNote<T> = Record<string, T | undefined>;

interface Delivery {
  orderHeader: MakerOrderDetail['orderHeader'] & { orderTypeId?: Id };
  /** Only its keys tell something: the order's delivery notes. */
  nowStatuses?: ByNote<unknown>;
  erpList?: { id: Id; sapOrderCode?: string; orgCode?: string; statusCode?: string }[];
  sapOrderItems?: ByNote<Line[]>;
  logisticsStatus?: ByNote<Station[]>;
}

/** A delivery note, with what only the maker's orders know of it. */
export interface MakerNote extends Note {
  stations: Station[];
  sapOrderCode?: string;
  state?: string;
  orgCode?: string;
  signed: boolean;
}

export interface MakerShipping extends Shipping {
  notes: MakerNote[];
  /** The dealer fetches it. */
  pickedUp: boolean;
}

/** Orders of these types have prices of their own. */
const ownPrices = ['8304', '8306'];

const goodsOf = (line: Line, { orderTypeId }: Delivery['orderHeader']): Goods => {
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

function noteOf(id: string, order: Delivery, pickedUp: boolean): MakerNote {
  const lines = order.sapOrderItems?.[id] ?? [];
  const stations = order.logisticsStatus?.[id] ?? [];
  const erp = order.erpList?.find(one => Number(one.id) === Number(id));
  const { sapOrderCode, statusName, documentNum, createdDate } = lines[0] ?? {};
  return {
    id,
    label: erp?.sapOrderCode || id,
    rows: [
      ['状态：', statusName],
      ['审核单号：', sapOrderCode, { copy: true }],
      ['入库单号：', documentNum],
      ['下单时间：', createdDate],
    ],
    goods: lines.map(line => goodsOf(line, order.orderHeader)),
    track:
      sapOrderCode && !pickedUp
        ? async () =>
            stations.map(station => ({
              title: `[${station.statusName}]${station.remark ?? ''}`,
              note: station.statusDate,
            }))
        : undefined,
    stations,
    sapOrderCode,
    state: statusName,
    orgCode: erp?.orgCode,
    signed: erp?.statusCode === 'SIGNED',
  };
}

/** How the maker sends an order, by its id or its number. */
export async function makerShipping(asked: {
  id?: Id;
  orderCode?: string;
}): Promise<MakerShipping> {
  const order = await makerOrder<Delivery>(asked);
  const { orderType, orderCode, deliveryTypeCode } = order.orderHeader;
  const pickedUp = deliveryTypeCode === '01';
  return {
    kind: orderType,
    code: orderCode,
    status: order.orderStatus ?? '',
    pickedUp,
    notes: Object.keys(order.nowStatuses ?? {}).map(id => noteOf(id, order, pickedUp)),
  };
}
