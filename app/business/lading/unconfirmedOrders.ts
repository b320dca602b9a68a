import type { Id } from '../../api/records/common';
import type { MakerOrder } from '../../api/records/orders';

type Lines = { erpQty?: Id }[];

/**
 * Returns a message if some documents can't be signed for yet: the warehouse must have confirmed at
 * least one line of each.
 */
export function findUnconfirmed<Document extends { orderCode: string }>(
  documents: Document[],
  linesOf: (document: Document) => Lines | undefined,
): string | undefined {
  const unconfirmedDocuments = documents.filter(document =>
    (linesOf(document) ?? []).every(({ erpQty }) => Number(erpQty) <= 0),
  );
  const codes = new Set(unconfirmedDocuments.map(({ orderCode }) => orderCode));
  return codes.size
    ? `${[...codes].join('、')}订单流程未到SAP提货仓库确认，暂不可签署自提委托书`
    : undefined;
}

/** The same for orders to the maker, which omit quantities of 0. */
export const unconfirmedOrders = (orders: MakerOrder[]) =>
  findUnconfirmed(orders, ({ items = [] }) => items.map(({ erpQty = 0 }) => ({ erpQty })));
