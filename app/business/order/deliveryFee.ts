import dayjs from 'dayjs';
import { MainApiClient as api, ask } from '../../api';
import type { Id } from '../../api/records/common';
import type { DeliveryFee } from '../../api/records/orderForms';
import type { Order, OrderLine } from './order';

type ChargedOrder = Pick<Order, 'method' | 'regions' | 'chosen'>;

interface FeeItem {
  productId: Id;
  /** Id of the order's line, if several lines may have the same product. */
  salesOrderItemId?: Id;
  /** The model. */
  zzprdmodel?: string;
  qty: number;
  orgId?: Id;
  /** The warehouse that sends the goods, if it is known. */
  warehouseInfoId?: Id;
}

/** How a kind of order requests its delivery fee. */
export interface FeeTerms<O extends ChargedOrder> {
  /** "1": ordered from the maker; "5": from an agent. */
  documentSource: '1' | '5';
  /** Which field of the store identifies it. */
  store: 'id' | 'code';
  items: (order: O) => FeeItem[];
}

/** The request for the delivery fee; undefined if there is no fee, or the address isn't known yet. */
export function feeRequest<O extends ChargedOrder>(order: O, terms: FeeTerms<O>) {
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

export const loadFee = (request: ReturnType<typeof feeRequest>): Promise<DeliveryFee> =>
  ask(api.orderServiceFee_findMoneyBuyBeginnd_POST, request ?? {}, { ok: [0] });

export const feeOfLine = (
  fee: DeliveryFee | undefined,
  { id, productId }: Pick<OrderLine, 'id' | 'productId'>,
) =>
  fee?.orderServiceFeeItemDtoList?.find(
    item => `${item.productId}` === `${productId}` && `${item.salesOrderItemId || id}` === `${id}`,
  )?.serviceFee ?? 0;

/** The first day that can be selected: three days from now, unless the back end names one. */
export const earliestDay = (fee?: DeliveryFee, today = dayjs()) =>
  fee?.timelinessDate || today.add(3, 'day').format('YYYY-MM-DD');
