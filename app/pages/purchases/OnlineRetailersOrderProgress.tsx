import { MainApiClient as api, ask } from '../../api';
import type { OnlineShipment } from '../../api/records/onlineOrders';
import {
  loadRoute,
  onlineGoods,
  type ShippedPart,
  type Shipping,
  ShippingScreen,
  useParams,
} from '../../ComponentLibrary';

export interface OnlineOrderProgress {
  orderCode: string;
  orderStatus: string;
}

function shipmentOf(
  { sapSoCode, products = [], ...shipment }: OnlineShipment,
  index: number,
): ShippedPart {
  const route = { order: sapSoCode, system: 'KDV' } as const;
  return {
    id: `${sapSoCode}`,
    label: sapSoCode,
    rows: [
      ['状态：', shipment.status],
      ['审核单号：', shipment.doCode, { copy: true }],
      ['下单时间：', shipment.orderCreateTime],
    ],
    goods: products.map(onlineGoods),
    route,
    // Only the first shipment has a timeline. The others only have a map.
    track: index ? undefined : () => loadRoute(route),
  };
}

async function load({
  orderCode = '',
  orderStatus = '',
}: Partial<OnlineOrderProgress>): Promise<Shipping> {
  const shipments: OnlineShipment[] = (await ask(api.zorq_doQuerynd_GET, { orderCode })) ?? [];
  return {
    kind: '电商订单号',
    code: orderCode,
    status: orderStatus,
    notes: shipments.map(shipmentOf),
  };
}

export default function OnlineRetailersOrderProgress() {
  const order = useParams<OnlineOrderProgress>();
  return <ShippingScreen load={() => load(order)} />;
}
