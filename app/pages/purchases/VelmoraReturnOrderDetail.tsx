import { MainApiClient as api, ask } from '../../api';
import type { Id } from '../../api/records/common';
import type { MakerReturn } from '../../api/records/returns';
import {
  mustExist,
  productPicture,
  ReturnPage,
  type ReturnRecord,
  useParams,
  volume,
} from '../../ComponentLibrary';
import { isOnlineReturn } from './isOnlineReturn';

export interface Params {
  id: Id;
  source?: string;
}

async function load(params: Partial<Params>): Promise<ReturnRecord> {
  const order: MakerReturn = mustExist(await ask(api.returnOrder_detailnd_GET, params));
  return {
    code: order.returnCode,
    status: order.statusName,
    type: isOnlineReturn(order) ? order.orderTypeName : undefined,
    goods: (order.returnOrderItemList ?? []).map(line => ({
      picture: productPicture(line.productId),
      name: line.productModel,
      specs: [line.brand ?? 'Velmora', volume(line.productVolume)],
      volume: line.productVolume,
      price: line.price ?? 0,
      quantity: line.returnQty ?? 0,
    })),
    order: ['原采购单号：', order.orderCode, { when: order.orderCode }],
    creator: [order.createUserId, order.createUserName],
    created: order.createdDateStr,
    organisation: order.orgName,
    reason: order.reasons,
  };
}

/** A return to the maker. */
export default function VelmoraReturnOrderDetail() {
  const { id, source } = useParams<Params>();
  return <ReturnPage title="退货详情" load={() => load({ id, source })} />;
}
