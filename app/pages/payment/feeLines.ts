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
  /** Why it is charged. */
  reason?: string;
  serviceFee?: number;
  /** The order's line, as the maker knows it and as the dealers' gateway does. */
  makerId?: Id;
  gatewayId?: Id;
  /** What has become of its pieces, as far as anybody has counted. */
  count?: Count;
}

export type Count = ReturnType<typeof countIn>;

const keys = { maker: 'makerId', gateway: 'gatewayId' } as const;
type Counter = keyof typeof keys;

const countIn = (row: FeeCount, by: Counter) => ({
  itemId: row.itemId ?? row.dmsIdS ?? row.dmsIds,
  rejected: Number(row.rejectquantity ?? row.rejectQty) || 0,
  signed: Number(row.signQty) || 0,
  cancelled: Number(row.cancelQty) || 0,
  ordered: Number((by === 'gateway' ? row.orderedQty : undefined) ?? row.qty) || 0,
  /** At which it was confirmed. */
  price: by === 'gateway' ? row.backnowledgePrice : undefined,
});

/** What some rows say of the lines, and the orders that they belong to. */
export function counted(lines: FeeLine[], by: Counter, rows: FeeCount[] = []) {
  const counts = rows.map(row => countIn(row, by));
  const orders = new Map<string, RelatedOrder>();
  for (const { documentNum: num, documentId: id, documentType: type } of rows)
    if (num && !orders.has(num)) orders.set(num, { num, id, type });
  return {
    lines: lines.map(line => ({
      ...line,
      count: byKey(counts, line[keys[by]], 'itemId'),
    })),
    orders: [...orders.values()],
  };
}

/** Asks the back end that holds the orders how far their lines are. */
export async function countedLines(lines: FeeLine[], by: Counter) {
  if (!lines.length) return counted(lines, by);
  const ids = lines.map(line => line[keys[by]] ?? '').join(',');
  const rows =
    by === 'maker'
      ? ask(api.orderServiceFee_orderServiceFeeSignQtynd_GET, { itemIds: ids })
      : dms('findFeeOrderCountByItem', { itemsIds: ids }).then(({ data }) => data);
  return counted(lines, by, await ifNotRefused(rows));
}

/** Orders as a document names them: their numbers and their ids, each in one text. */
export function ordersIn(numbers = '', ids: Id = ''): RelatedOrder[] {
  const known = `${ids}`.split(',');
  return splitByComma(numbers).map((num, at) => ({ num, id: known[at] }));
}

/** The maker's orders; all others are kept at the dealers' gateway. */
export const isMakers = (numbers = '') => numbers.includes('BHO');
