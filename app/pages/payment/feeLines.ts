import { MainApiClient as api, ask, dms } from '../../api';
import type { Id } from '../../api/records/common';
import type { FeeCount } from '../../api/records/fees';
import type { RelatedOrder } from '../../business/order/links';
import { ifNotRefused } from '../../components/refusals';
import { byKey, splitByComma } from '../../core/CommonUtils';

/** A product whose delivery a document charges. */
export interface FeeLine {
  productId: Id;
  /** The model. */
  name: string;
  freeShipFlag?: number | string;
  volume?: number | string;
  qty?: number | string;
  price?: number;
  reason?: string;
  serviceFee?: number;
  /** The ids of the order's line in the maker's system and in the dealers' gateway. */
  makerId?: Id;
  gatewayId?: Id;
  /** The numbers of pieces that were rejected, signed for and so on, if they are known. */
  count?: Count;
}

export type Count = ReturnType<typeof readCount>;

const idFields = { maker: 'makerId', gateway: 'gatewayId' } as const;
type OrderSystem = keyof typeof idFields;

const readCount = (row: FeeCount, system: OrderSystem) => ({
  itemId: row.dmsIdS ?? row.dmsIds ?? row.itemId,
  rejected: Number(row.rejectquantity ?? row.rejectQty) || 0,
  signed: Number(row.signQty) || 0,
  cancelled: Number(row.cancelQty) || 0,
  ordered: Number((system === 'gateway' ? row.orderedQty : undefined) ?? row.qty) || 0,
  /** The confirmed price. */
  price: system === 'gateway' ? row.backnowledgePrice : undefined,
});

/** Adds the counts in `rows` to the lines, and lists the orders to which these rows belong. */
export function addCounts(lines: FeeLine[], system: OrderSystem, rows: FeeCount[] = []) {
  const counts = rows.map(row => readCount(row, system));
  const orders = new Map<string, RelatedOrder>();
  for (const { documentNum: num, documentId: id, documentType: type } of rows)
    if (num && !orders.has(num)) orders.set(num, { num, id, type });
  return {
    lines: lines.map(line => ({
      ...line,
      count: byKey(counts, line[idFields[system]], 'itemId'),
    })),
    orders: [...orders.values()],
  };
}

/** Loads the counts of the lines from the system that has their orders. */
export async function loadCounts(lines: FeeLine[], system: OrderSystem) {
  if (!lines.length) return addCounts(lines, system);
  const ids = lines.map(line => line[idFields[system]] ?? '').join(',');
  const rows =
    system === 'maker'
      ? ask(api.orderServiceFee_orderServiceFeeSignQtynd_GET, { itemIds: ids })
      : dms('findFeeOrderCountByItem', { itemsIds: ids }).then(({ data }) => data);
  return addCounts(lines, system, await ifNotRefused(rows));
}

/** Reads the orders of a document. Its fields contain all numbers and all ids, separated by commas. */
export function ordersIn(numbers = '', ids: Id = ''): RelatedOrder[] {
  const idList = `${ids}`.split(',');
  return splitByComma(numbers).map((num, index) => ({ num, id: idList[index] }));
}

/** Whether the orders are in the maker's system. All others are in the dealers' gateway. */
export const areMakerOrders = (numbers = '') => numbers.includes('BHO');
