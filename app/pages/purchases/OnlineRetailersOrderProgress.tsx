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

function noteOf(
  { sapSoCode, products = [], ...document }: OnlineShipment,
  place: number,
): ShippedPart {
  const route = { order: sapSoCode, system: 'KDV' } as const;
  return {
    id: sapSoCode,
    label: sapSoCode,
    rows: [
      ['状态：', document.status],
      ['审核单号：', document.doCode, { copy: true }],
      ['下单时间：', document.orderCreateTime],
    ],
    goods: products.map(onlineGoods),
    route,
    // The others have a map alone.
    track: place ? undefined : () => loadRoute(route),
  };
}

async function load({
  orderCode = '',
  orderStatus = '',
}: Partial<OnlineOrderProgress>): Promise<Shipping> {
  const documents: OnlineShipment[] = (await ask(api.zorq_doQuerynd_GET, { orderCode })) ?? [];
  return { kind: '电商订单号', code: orderCode, status: orderStatus, notes: documents.map(noteOf) };
}

/** How a service provider brings what an end user ordered at an online shop. */
export default function OnlineRetailersOrderProgress() {
  const order = useParams<OnlineOrderProgress>();
  return <ShippingScreen load={() => load(order)} />;
}
