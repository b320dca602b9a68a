import dayjs from 'dayjs';
import { MainApiClient as api, ask } from '../../api';
import type { Id } from '../../api/records/common';
import type { DeliveryFee } from '../../api/records/orderForms';
import type { Order, OrderLine } from './order';

type ChargedOrder = Pick<Order, 'method' | 'regions' | 'chosen'>;

interface FeeItem {
  productId: Id;
  /** The order's line, where several may be of one product. */
  salesOrderItemId?: Id;
  /** The model. */
  zzprdmodel?: string;
  qty: number;
  orgId?: Id;
  /** From which warehouse, where that is known. */
  warehouseInfoId?: Id;
}

/** How a kind of order asks what its delivery costs. */
export interface FeeTerms<O extends ChargedOrder> {
  /** "5": placed with an agent. */
  documentSource: '1' | '5';
  /** Whether the store is named by its id or its code. */
  store: 'id' | 'code';
  items: (order: O) => FeeItem[];
}

/** The question what the delivery costs; undefined if it is free, or the address isn't known yet. */
export function feeQuestion<O extends ChargedOrder>(order: O, terms: FeeTerms<O>) {
  const { method, regions, chosen } = order;
  const items = terms.items(order);
  if (!method?.endUser || !method.fee || !regions.town || !items.some(({ qty }) => qty > 0))
    return undefined;
  return {
    townCode: regions.town.key,
    countyCode: regions.district?.key,
    cityCode: regions.city?.key,
    provinceCode: regions.province?.key,
    warehouseInfoId: chosen.address?.shareWarehouseId ?? '',
    shopId: chosen.store?.[terms.store],
    documentSource: terms.documentSource,
    trans: method.code,
    orderServiceFeeItemDtoList: items.map(item => ({ warehouseInfoId: '', ...item })),
  };
}

export const askFee = (question: ReturnType<typeof feeQuestion>): Promise<DeliveryFee> =>
  ask(api.orderServiceFee_findMoneyBuyBeginnd_POST, question ?? {}, { ok: [0] });

export const feeOf = (
  fee: DeliveryFee | undefined,
  { id, productId }: Pick<OrderLine, 'id' | 'productId'>,
) =>
  fee?.orderServiceFeeItemDtoList?.find(
    item => `${item.productId}` === `${productId}` && `${item.salesOrderItemId || id}` === `${id}`,
  )?.serviceFee ?? 0;

/** The first day that can be chosen: in three days, unless the back end names one. */
export const earliestDay = (fee?: DeliveryFee, today = dayjs()) =>
  fee?.timelinessDate ?? today.add(3, 'day').format('YYYY-MM-DD');
